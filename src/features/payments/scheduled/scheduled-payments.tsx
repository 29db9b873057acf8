import { Card, Progress, Text } from 'design-system';
import { useTranslation } from 'react-i18next';
import { StyleSheet } from 'react-native-unistyles';
import { ProblemError } from '@/shared/api/read-answer';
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
  const { t: tLoader } = useTranslation('payments', { keyPrefix: 'paymentsLoader' });
  const { data, failure, refresh } = useHomeAnswer(UpcomingPaymentsQuery, { asksOnFocus: true });

  const payments = data?.upcomingPayments?.payments;
  if (payments?.length === 0) return <Text style={styles.text}>{t('noUpcomingPayments')}</Text>;
  if (payments) {
    return payments.map((payment) => (
      <UpcomingPaymentRow key={payment.id} payment={payment} afterDelete={() => void refresh()} />
    ));
  }
  if (failure instanceof ProblemError) {
    return <HomeErrorCard errorText={failure.problem.message ?? ''} style={styles.error} />;
  }
  if (failure) return <Text style={styles.text}>{t('upcomingPaymentsFetchError')}</Text>;
  return (
    <Progress
      type="circular"
      indeterminate
      testID="ScheduledPayments-loading-icon"
      aria-label={tLoader('loadingIndicatorAriaLabel')}
      style={styles.progress}
    />
  );
}

const styles = StyleSheet.create((theme) => ({
  text: { padding: theme.spacing.md },
  error: { margin: theme.spacing.md },
  progress: { alignSelf: 'center', margin: theme.spacing.md },
}));
