import { i18n } from '@/shared/localization/i18n';
import { deleteChannel, getChannelIds, setChannel } from '@/shared/platform/push';
import { DEFAULT_CHANNEL, type Channel } from '@/shared/platform/push-service';

function channels(): Channel[] {
  const t = i18n.getFixedT(null, 'residesk', 'notificationChannels');
  return [
    { id: DEFAULT_CHANNEL, name: t('default.name'), importance: 'default' },
    {
      id: 'payment_reminders',
      name: t('paymentReminder.name'),
      description: t('paymentReminder.description'),
      importance: 'max',
    },
    {
      id: 'renewal_reminder',
      name: t('renewalReminder.name'),
      description: t('renewalReminder.description'),
      importance: 'max',
    },
  ];
}

/** The kinds of notification that residents can switch off one by one in the system's settings. */
export async function setupChannels(): Promise<void> {
  const wanted = channels();
  await Promise.all([...wanted.map(createChannel), deleteOthers(wanted)]);
}

async function createChannel(channel: Channel) {
  const isSet = await setChannel(channel);
  console.log(`Channel ${channel.id} ${isSet ? 'created or updated' : 'existed'}`);
}

async function deleteOthers(wanted: Channel[]) {
  const known = await getChannelIds();
  const others = known.filter((id) => !wanted.some((channel) => channel.id === id));
  await Promise.all(others.map(deleteChannel));
}
