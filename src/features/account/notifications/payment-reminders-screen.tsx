import { Button, ButtonFooter, Card, Icon, ListItemV2, SkeletonText, Text } from 'design-system';
import { useRouter } from 'expo-router';
import type { ReactNode } from 'react';
import { useTranslation } from 'react-i18next';
import { View } from 'react-native';
import { StyleSheet } from 'react-native-unistyles';
import { DismissTo } from '@/shared/navigation/dismiss-to';
import { LoadingPart } from '@/shared/page/loading-spinner';
import { Page } from '@/shared/page/page';
import { PageRefreshControl } from '@/shared/page/page-refresh-control';
import { RefreshedSection } from '@/shared/page/use-refresh-registry';
import { useFeatures } from '@/shared/residency/use-features';
import { useUserInfo } from '@/shared/session/session-hooks';
import { PaymentReminder } from './payment-reminder';
import { useReminderSettings } from './use-reminder-settings';

export function PaymentRemindersRoute() {
  const { data: flags, fetching } = useFeatures(['rent_reminders']);
  if (flags?.rent_reminders) return <PaymentRemindersScreen />;
  return (
    <RemindersPage>{fetching ? <LoadingPart /> : <DismissTo href="/account" />}</RemindersPage>
  );
}

/** For each of the resident's homes, whether an e-mail reminds them of the rent. */
function PaymentRemindersScreen() {
  const { t } = useTranslation('account', { keyPrefix: 'notifications.paymentReminders' });
  const email = useUserInfo()?.email;
  const { settings, summary, isLoading, isAsking, refresh } = useReminderSettings();
  if (isLoading) {
    return (
      <RemindersPage>
        <PaymentRemindersLoading />
      </RemindersPage>
    );
  }
  return (
    <RemindersPage footer={<DoneFooter />}>
      <RefreshedSection id="payment-reminders" fetching={isAsking} queryExecute={refresh} />
      <Page.ContextScrollView
        refreshControl={<PageRefreshControl />}
        contentContainerStyle={styles.content}
      >
        {settings ? (
          <>
            <Card padding="none">
              <ListItemV2
                title={t('pageTitle')}
                body={summary}
                leadingElement="cash-fast"
                trackingId="payment-reminders-item"
              />
            </Card>
            <Text>{t('headerDescription')}</Text>
            {settings.map(({ id, emailEnabled, residency: { id: residencyId, unitAddress } }) => (
              <PaymentReminder
                key={id}
                heading={unitAddress?.__typename === 'Address' ? unitAddress.address1 : ''}
                currentEmailValue={emailEnabled}
                reminderSettingId={id}
                {...{ residencyId, email }}
              />
            ))}
          </>
        ) : (
          <Card testID="error-card" contentBodyStyle={styles.error}>
            <Icon name="alert" size={24} color="errorText" />
            <Text color="errorText" aria-live="polite" style={styles.errorText}>
              {t('genericError')}
            </Text>
          </Card>
        )}
      </Page.ContextScrollView>
    </RemindersPage>
  );
}

function RemindersPage({ footer, children }: { footer?: ReactNode; children: ReactNode }) {
  const { t } = useTranslation(['account', 'common']);
  return (
    <Page
      isModal
      hideFeedbackFab
      testID="payment-reminders-screen"
      header={{
        title: t('notifications.paymentReminders.pageTitle'),
        dismissType: 'icon',
        dismissText: t('common:close'),
      }}
      StickyFooterComponent={footer}
    >
      {children}
    </Page>
  );
}

function DoneFooter() {
  const { t } = useTranslation('account', { keyPrefix: 'notifications.paymentReminders' });
  const router = useRouter();
  return (
    <ButtonFooter>
      <Button
        type="filled"
        text={t('buttonLabel')}
        trackingId="payment-reminders-done-btn"
        onPress={() => router.dismissTo('/account/notification-preferences', { withAnchor: true })}
      />
    </ButtonFooter>
  );
}

const PaymentRemindersLoading = () => (
  <View style={styles.content}>
    <Card>
      <SkeletonText type="title" />
    </Card>
    <SkeletonText type="title" />
    {[1, 2, 3, 4].map((card) => (
      <Card key={card} contentBodyStyle={styles.skeletons}>
        <SkeletonText type="headline" />
        <SkeletonText />
      </Card>
    ))}
  </View>
);

const styles = StyleSheet.create((theme) => ({
  content: { gap: theme.spacing.md },
  error: { flexDirection: 'row', alignItems: 'center', gap: theme.spacing.sm },
  errorText: { flex: 1 },
  skeletons: { gap: theme.spacing.xs },
}));
