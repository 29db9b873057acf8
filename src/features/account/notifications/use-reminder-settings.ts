import { useTranslation } from 'react-i18next';
import { useStore } from 'zustand';
import { useAnswer } from '@/shared/api/use-answer';
import { useFocusEffect } from '@/shared/navigation/use-focus-effect';
import { forgetFailures, reminderChanges } from './reminder-changes';
import { GetRentReminderSettings } from './reminder-documents';

/** For which homes an e-mail reminds of the rent, as the resident has left the switches. */
export function useReminderSettings({ pause = false } = {}) {
  const { t } = useTranslation('account', { keyPrefix: 'notifications.selections' });
  const { data, ...answer } = useAnswer({ query: GetRentReminderSettings, variables: {}, pause });
  const changes = useStore(reminderChanges);
  useFocusEffect(() => forgetFailures, []);

  const settings = data?.rentReminderSettings.settings.map((setting) => {
    const { emailEnabled = setting.emailEnabled, hasFailed } = changes[setting.id] ?? {};
    if (!hasFailed) return { ...setting, emailEnabled, hasFailed: false };
    // Where only the answer was lost, the server has the change.
    return { ...setting, hasFailed: setting.emailEnabled !== emailEnabled };
  });
  const isAnyOn = settings?.some(({ emailEnabled }) => emailEnabled);
  return { ...answer, settings, summary: settings && t(isAnyOn ? 'email' : 'none') };
}
