import type { Client } from '@urql/core';
import { createStore } from 'zustand';
import { sendMutation } from '@/shared/outbox/sending';
import { ResidentStorer } from '@/shared/storage/resident-storer';
import { ChangeRentReminderSettingMutation, GetRentReminderSettings } from './reminder-documents';

/** What the resident has last chosen, until it is saved or couldn't be. */
type Change = { emailEnabled: boolean; hasFailed: boolean };
type Changes = Record<string, Change>;

/** Changes by the ids of their settings. They are saved even when their screen is closed. */
export const reminderChanges = createStore<Changes>(() => ({}));

const changeOf = (id: string): Change | undefined => reminderChanges.getState()[id];

const keepOnly = (isKept: (change: Change, id: string) => boolean) =>
  reminderChanges.setState(
    (changes) =>
      Object.fromEntries(Object.entries(changes).filter(([id, change]) => isKept(change, id))),
    true,
  );

/** Called when the screen that has shown the failures is left. */
export const forgetFailures = () => keepOnly(({ hasFailed }) => !hasFailed);
const forgetAll = () => keepOnly(() => false);

/**
 * Saves a switch as the thumb has left it. The changes of one reminder go out one after another, and of
 * those made while another is on its way only the last.
 */
export async function changeReminder(
  client: Client,
  { id, residencyId, emailEnabled }: { id: string; residencyId: string; emailEnabled: boolean },
) {
  ResidentStorer.onClear(forgetAll);
  const former = changeOf(id);
  reminderChanges.setState({ [id]: { emailEnabled, hasFailed: false } });
  if (former && !former.hasFailed) return;

  for (;;) {
    const sent = changeOf(id);
    if (!sent) return;
    const isSaved = await save(client, residencyId, sent.emailEnabled);
    const wanted = changeOf(id);
    if (wanted && wanted.emailEnabled !== sent.emailEnabled) continue;
    if (isSaved) keepOnly((_, other) => other !== id);
    else if (wanted) reminderChanges.setState({ [id]: { ...wanted, hasFailed: true } });
    return;
  }
}

async function save(client: Client, residencyId: string, value: boolean): Promise<boolean> {
  const input = { residencyId, value, kind: 'Email' as const };
  const { is } = await sendMutation(
    { client },
    ChangeRentReminderSettingMutation,
    { input },
    'RentReminderSetting',
  );
  // The answer may have been lost, and an older one may still be on its way to the screens: so they get what
  // the server has now.
  await client.query(GetRentReminderSettings, {}, { requestPolicy: 'network-only' }).toPromise();
  return is === 'arrived';
}
