import { AlertBanner, Card, Switch, Text } from 'design-system';
import { useTranslation } from 'react-i18next';
import { View } from 'react-native';
import { StyleSheet } from 'react-native-unistyles';
import { useClient } from 'urql';
import { changeReminder } from './reminder-changes';

type PaymentReminderProps = {
  heading: string;
  currentEmailValue: boolean;
  hasFailed: boolean;
  /** To which the reminder goes. */
  email?: string;
  reminderSettingId: string;
  residencyId: string;
};

/** The switch of one home. */
export function PaymentReminder({
  heading,
  currentEmailValue,
  hasFailed,
  email,
  reminderSettingId: id,
  residencyId,
}: PaymentReminderProps) {
  const { t } = useTranslation('account', { keyPrefix: 'notifications.paymentReminders' });
  const client = useClient();
  const label = email ? `${t('emailLabel')} (${email})` : t('emailLabel');
  return (
    <>
      {hasFailed && <AlertBanner text={t('updateError')} />}
      <Card>
        {heading !== '' && <Text type="headline-small">{heading}</Text>}
        <View style={styles.row}>
          <Text style={styles.label}>{label}</Text>
          <Switch
            value={currentEmailValue}
            aria-label={heading ? `${label}, ${heading}` : label}
            trackingId="payment-reminder-switch"
            onToggle={(emailEnabled) =>
              void changeReminder(client, { id, residencyId, emailEnabled })
            }
          />
        </View>
      </Card>
    </>
  );
}

const styles = StyleSheet.create((theme) => ({
  row: { flexDirection: 'row', alignItems: 'center', gap: theme.spacing.sm },
  // A long address goes on in the next line; else it would push the switch out of sight.
  label: { flex: 1, minWidth: 0 },
}));
