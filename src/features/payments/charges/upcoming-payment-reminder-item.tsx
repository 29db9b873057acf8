import { ListItemV2 } from 'design-system';
import { useTranslation } from 'react-i18next';
import { useWhen } from '@/shared/hooks/use-when';
import { Datadog } from '@/shared/monitoring/datadog';
import type { UpcomingPayment } from '../upcoming/upcoming-payments';
import { findPaymentDay } from './balance-rules';

/** Says which payment comes next. Without a day there is nothing to say. */
export function UpcomingPaymentReminderItem({ payment }: { payment: UpcomingPayment }) {
  const { t } = useTranslation('payments', { keyPrefix: 'chargeDisplay' });
  const upcomingPaymentDate = findPaymentDay(payment);
  const isAutomatic = payment.__typename === 'AutoPayment';

  const isDayMissing = !isAutomatic && !upcomingPaymentDate;
  useWhen(isDayMissing, () =>
    Datadog.addError(
      new Error(
        'OpenChargeBalanceAndDueDate-scheduledPaymentReminderText: Impossible State no scheduledTransactionDate for a scheduled payment',
      ),
    ),
  );

  if (!upcomingPaymentDate) return null;
  return (
    <ListItemV2
      layoutVariant="inline"
      title={
        isAutomatic
          ? t('upcomingAutoPayment', { upcomingPaymentDate })
          : t('upcomingScheduledPayment', { upcomingPaymentDate, amount: payment.amount })
      }
      titleType="title-small"
      titleNumberOfLines={2}
      trackingId="upcoming-payment-reminder"
    />
  );
}
