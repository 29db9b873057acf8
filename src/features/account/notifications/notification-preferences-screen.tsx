import { Card, ListItemV2 } from 'design-system';
import { Link } from 'expo-router';
import { useTranslation } from 'react-i18next';
import { View } from 'react-native';
import { StyleSheet } from 'react-native-unistyles';
import { DismissTo } from '@/shared/navigation/dismiss-to';
import { LoadingPart } from '@/shared/page/loading-spinner';
import { Page } from '@/shared/page/page';
import { useFeatures } from '@/shared/residency/use-features';
import { useReminderSettings } from './use-reminder-settings';

export function NotificationPreferencesRoute() {
  const { t } = useTranslation('account');
  const { data: flags, fetching } = useFeatures(['notification_preferences_page']);
  const body = () => {
    if (fetching) return <LoadingPart />;
    return flags?.notification_preferences_page ? (
      <NotificationPreferencesScreen />
    ) : (
      <DismissTo href="/account" />
    );
  };
  return (
    <Page testID="notification-preferences-screen" header={{ title: t('notifications.pageTitle') }}>
      {body()}
    </Page>
  );
}

function NotificationPreferencesScreen() {
  const { t } = useTranslation('account', { keyPrefix: 'notifications' });
  const { data: flags } = useFeatures(['rent_reminders']);
  const isOn = flags?.rent_reminders ?? false;
  const { summary } = useReminderSettings({ pause: !isOn });
  if (!isOn) return null;
  return (
    <View style={styles.content}>
      <Card padding="none">
        <Link href="/account/notification-preferences/payment-reminders" asChild>
          <ListItemV2
            title={t('paymentReminders.pageTitle')}
            // Its line is there before its text, so that the row keeps its height.
            body={summary ?? ' '}
            leadingElement="cash-fast"
            trailingElement="chevron-right"
            trackingId="payment-reminders"
          />
        </Link>
      </Card>
    </View>
  );
}

const styles = StyleSheet.create((theme) => ({
  content: { gap: theme.spacing.md, paddingTop: theme.spacing.md },
}));
