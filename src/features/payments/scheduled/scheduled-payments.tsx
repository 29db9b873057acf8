import { Card } from 'design-system';
import { useTranslation } from 'react-i18next';
import { StyleSheet } from 'react-native-unistyles';
import { ProblemError } from '@/shared/api/read-answer';
import { EmptyNote } from '@/shared/page/empty-note';
import { LoadingPart } from '@/shared/page/loading-spinner';
import { useHomeAnswer } from '@/shared/session/use-home-answer';
import { HomeErrorCard } from '../home-error-card';
import { UpcomingPaymentsQuery } from './documents';
import { UpcomingPaymentRow } from './upcoming-payment-row';

/** What will be paid by itself, each with a way to call it off. */
export function ScheduledPayments() {
  const { t } = useTranslation('payments', { keyPrefix: 'scheduledPayments' });
  return (
    <Card title={t('title')} padding="none" testID="ScheduledPayments">
      <UpcomingPayments />
    </Card>
  );
}

function UpcomingPayments() {
  const { t } = useTranslation('payments', { keyPrefix: 'scheduledPayments' });
  const { data, failure, refresh } = useHomeAnswer(UpcomingPaymentsQuery, { asksOnFocus: true });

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
  if (!failure) return <LoadingPart testID="ScheduledPayments-loading-icon" />;
  return failure instanceof ProblemError ? (
    <HomeErrorCard errorText={failure.problem.message ?? ''} style={styles.error} />
  ) : (
    <EmptyNote text={t('upcomingPaymentsFetchError')} />
  );
}

const styles = StyleSheet.create((theme) => ({
  error: { margin: theme.spacing.md },
}));
