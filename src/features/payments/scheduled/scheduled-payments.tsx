import { Card, SkeletonText } from 'design-system';
import { useTranslation } from 'react-i18next';
import { View } from 'react-native';
import { StyleSheet } from 'react-native-unistyles';
import { ProblemError } from '@/shared/api/read-answer';
import { EmptyNote } from '@/shared/page/empty-note';
import { useExpectedHeight } from '@/shared/page/use-expected-height';
import { useHomeAnswer } from '@/shared/session/use-home-answer';
import { HomeErrorCard } from '../home-error-card';
import { UpcomingPaymentsQuery } from './documents';
import { UpcomingPaymentRow } from './upcoming-payment-row';

const useUpcomingPayments = (pause = false) =>
  useHomeAnswer(UpcomingPaymentsQuery, { asksOnFocus: true, pause });

/** On the first visit nobody knows how high the list will be: what is beneath waits for it. */
export function useIsPlaceUnknown(isShown: boolean) {
  const { isLoading } = useUpcomingPayments(!isShown);
  return useExpectedHeight('scheduledPayments').height === undefined && isShown && isLoading;
}

/** What will be paid by itself, each with a way to call it off. */
export function ScheduledPayments() {
  const { t } = useTranslation('payments', { keyPrefix: 'scheduledPayments' });
  const { height, onLayout } = useExpectedHeight('scheduledPayments');
  const { isLoading } = useUpcomingPayments();
  return (
    <Card title={t('title')} padding="none" testID="ScheduledPayments">
      {isLoading ? (
        <SkeletonText lines={2} style={styles.skeleton(height)} testID="skeleton-loader" />
      ) : (
        <View onLayout={onLayout}>
          <UpcomingPayments />
        </View>
      )}
    </Card>
  );
}

function UpcomingPayments() {
  const { t } = useTranslation('payments', { keyPrefix: 'scheduledPayments' });
  const { data, failure, refresh } = useUpcomingPayments();

  const payments = data?.upcomingPayments?.payments;
  if (payments?.length === 0) return <EmptyNote text={t('noUpcomingPayments')} />;
  if (payments) {
    return payments.map((payment) => (
      <UpcomingPaymentRow
        // One payment can have the id of an autopay.
        key={`${payment.__typename}/${payment.id}`}
        payment={payment}
        afterDelete={() => void refresh()}
      />
    ));
  }
  const reason = failure instanceof ProblemError && failure.problem.message;
  return (
    <HomeErrorCard errorText={reason || t('upcomingPaymentsFetchError')} style={styles.error} />
  );
}

const styles = StyleSheet.create((theme) => ({
  error: { margin: theme.spacing.md },
  skeleton: (minHeight = 0) => ({ minHeight, padding: theme.spacing.md }),
}));
