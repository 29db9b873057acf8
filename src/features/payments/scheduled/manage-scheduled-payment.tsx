import { Text } from 'design-system';
import { useTranslation } from 'react-i18next';
import { useFormatter } from '@/shared/localization/use-formatter';
import { writeMonthFullDay } from '../day-texts';
import type { Removal } from '../removal/removal';
import type { UpcomingScheduledPayment } from '../upcoming/upcoming-payments';
import { cancelScheduledPayment } from './cancellation';
import { CancellationSheet } from './cancellation-sheet';
import { Amount, BoldLine, Details } from './payment-details';
import { getPaymentMethodLabel } from './payment-method-label';

type ManageScheduledPaymentProps = {
  payment: UpcomingScheduledPayment;
  removal: Removal;
  hide: () => Promise<void>;
};

export function ManageScheduledPayment({ payment, ...sheet }: ManageScheduledPaymentProps) {
  const { t } = useTranslation('payments', { keyPrefix: 'scheduledPayments.detailsSheet' });
  const { amount, fee, paymentMethod, scheduledTransactionDate } = payment;
  const isWaived = fee.value === 0 && paymentMethod.__typename === 'BankAccountPaymentMethodType';
  const date = useFormatter(writeMonthFullDay)(scheduledTransactionDate);
  return (
    <CancellationSheet
      {...sheet}
      title={t('scheduledPayment.title')}
      sending={cancelScheduledPayment}
      cancelText={t('scheduledPayment.cancelButton')}
      cancelTrackingId="manage-scheduled-payment-cancel-button"
      closeTrackingId="manage-scheduled-payment-close-button"
    >
      <Amount testID="manage-scheduled-payment-amount">{amount.add(fee).format()}</Amount>
      <Text testID="manage-scheduled-payment-fee">
        {isWaived ? t('feeWaived') : t('fee', { fee: fee.format() })}
      </Text>
      <Details icon="calendar-today">
        {date && (
          <Text testID="manage-scheduled-payment-date">{t('scheduledPayment.date', { date })}</Text>
        )}
        <BoldLine
          i18nKey="paymentMethod"
          value={getPaymentMethodLabel(payment, t)}
          testID="manage-scheduled-payment-payment-method"
        />
      </Details>
    </CancellationSheet>
  );
}
