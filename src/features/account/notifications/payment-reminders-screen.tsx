import { Button, ButtonFooter, Card, ListItemV2, SkeletonText, Text } from 'design-system';
import { useRouter } from 'expo-router';
import type { ReactNode } from 'react';
import { useTranslation } from 'react-i18next';
import { View } from 'react-native';
import { StyleSheet } from 'react-native-unistyles';
import { streetAddress } from '@/shared/localization/address-formatters';
import { useFormatter } from '@/shared/localization/use-formatter';
import { DismissTo } from '@/shared/navigation/dismiss-to';
import { LoadFailure } from '@/shared/page/load-failure';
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
  const formatStreet = useFormatter(streetAddress);
  const email = useUserInfo()?.email;
  const { settings, summary, isLoading, isAsking, failure, refresh } = useReminderSettings();
  if (isLoading) {
    return (
      <RemindersPage>
        <PaymentRemindersLoading />
      </RemindersPage>
    );
  }
  const addresses = settings?.map(({ residency: { unitAddress } }) =>
    unitAddress.__typename === 'Address' ? unitAddress : undefined,
  );
  /** The street says which home it is, unless another one is in the same building. */
  const headingOf = (address: NonNullable<typeof addresses>[number]) => {
    if (!address) return '';
    const neighbours = addresses?.filter((other) => other?.address1 === address.address1) ?? [];
    return neighbours.length > 1 ? formatStreet(address, false) : address.address1;
  };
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
            {settings.map(({ id, emailEnabled, hasFailed, residency }, place) => (
              <PaymentReminder
                key={id}
                heading={headingOf(addresses?.[place])}
                currentEmailValue={emailEnabled}
                reminderSettingId={id}
                residencyId={residency.id}
                {...{ email, hasFailed }}
              />
            ))}
          </>
        ) : (
          <LoadFailure
            text={t('genericError')}
            error={failure}
            onRetry={refresh}
            testID="error-card"
          />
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
  skeletons: { gap: theme.spacing.xs },
}));
