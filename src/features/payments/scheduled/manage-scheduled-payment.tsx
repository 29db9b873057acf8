import { Text } from 'design-system';
import { useTranslation } from 'react-i18next';
import { StyleSheet } from 'react-native-unistyles';
import { readDay } from '../day-texts';
import type { Removal } from '../removal/removal';
import { RemovalSheet } from '../removal/removal-sheet';
import type { UpcomingScheduledPayment } from '../upcoming/upcoming-payments';
import { cancelScheduledPayment } from './cancellation';
import { Amount, BoldLine, Details, useGetCancellationErrorText } from './payment-details';
import { getPaymentMethodLabel } from './payment-method-label';

type ManageScheduledPaymentProps = {
  payment: UpcomingScheduledPayment;
  removal: Removal;
  hide: () => Promise<void>;
};

export function ManageScheduledPayment({ payment, ...sheet }: ManageScheduledPaymentProps) {
  const { t } = useTranslation('payments', { keyPrefix: 'scheduledPayments.detailsSheet' });
  const getErrorText = useGetCancellationErrorText();
  const { amount, fee, paymentMethod, scheduledTransactionDate } = payment;
  const isWaived = fee.value === 0 && paymentMethod.__typename === 'BankAccountPaymentMethodType';
  const day = readDay(scheduledTransactionDate);
  return (
    <RemovalSheet
      {...sheet}
      title={t('scheduledPayment.title')}
      sending={cancelScheduledPayment}
      getErrorText={getErrorText}
      closeButton={{
        text: t('closeButton'),
        type: 'outlined',
        trackingId: 'manage-scheduled-payment-close-button',
        style: styles.close,
      }}
      removeButton={{
        text: t('scheduledPayment.cancelButton'),
        type: 'filled-destructive',
        trackingId: 'manage-scheduled-payment-cancel-button',
        style: styles.remove,
      }}
    >
      <Amount testID="manage-scheduled-payment-amount">{amount.add(fee).format()}</Amount>
      <Text testID="manage-scheduled-payment-fee">
        {isWaived ? t('feeWaived') : t('fee', { fee: fee.format() })}
      </Text>
      <Details icon="calendar-today">
        {day && (
          <Text testID="manage-scheduled-payment-date">
            {t('scheduledPayment.date', {
              date: `${day.month}/${String(day.day).padStart(2, '0')}`,
            })}
          </Text>
        )}
        <BoldLine
          i18nKey="paymentMethod"
          value={getPaymentMethodLabel(payment, t)}
          testID="manage-scheduled-payment-payment-method"
        />
      </Details>
    </RemovalSheet>
  );
}

const styles = StyleSheet.create({ close: { flex: 1 }, remove: { flex: 2 } });
