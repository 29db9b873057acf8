import { Text } from 'design-system';
import { useTranslation } from 'react-i18next';
import { useFormatter } from '@/shared/localization/use-formatter';
import { Money } from '@/shared/money/money';
import { ordinalDayOfTheMonth, readDay, writeMonthDayYear } from '../day-texts';
import type { Removal } from '../removal/removal';
import { computeFeeAmount, computeTotalAmount, feeWaived } from '../upcoming/fee-rules';
import type { UpcomingAutopayment } from '../upcoming/upcoming-payments';
import { deleteAutoPayment } from './cancellation';
import { CancellationSheet } from './cancellation-sheet';
import { Amount, BoldLine, Details } from './payment-details';
import { getPaymentMethodLabel } from './payment-method-label';

type ManageAutoPaymentProps = {
  payment: UpcomingAutopayment;
  removal: Removal;
  hide: () => Promise<void>;
};

/** When the whole balance will be paid, its fee isn't known yet: then this is the rate. */
function writeFee({ amt, feeRate }: UpcomingAutopayment): string {
  if (feeRate.__typename === 'FixedFeeRate') return feeRate.amount.format();
  const { percentage } = feeRate;
  return amt ? computeFeeAmount(amt, percentage, new Money(0)).format() : `${percentage}%`;
}

export function ManageAutoPayment({ payment, ...sheet }: ManageAutoPaymentProps) {
  const { t } = useTranslation('payments', { keyPrefix: 'scheduledPayments.detailsSheet' });
  const writeDay = useFormatter(writeMonthDayYear);
  const { amt, feeRate, nextPostDates, lastPaidDate } = payment;
  const nextDay = readDay(nextPostDates[0]);
  const nextDates = nextPostDates
    .map((date) => writeDay(date))
    .filter((date) => date !== undefined);
  const lastPaid = writeDay(lastPaidDate);
  return (
    <CancellationSheet
      {...sheet}
      title={t('deleteAutopay')}
      titleTestID="manage-autopay-header"
      sending={deleteAutoPayment}
      cancelText={t('deletePaymentButton')}
      cancelTrackingId="manage-auto-payment-delete-button"
      closeTrackingId="manage-auto-payment-close-button"
    >
      <Amount testID="manage-autopay-amount">
        {amt ? computeTotalAmount(amt, feeRate).format() : t('autopayFullAmount')}
      </Amount>
      {feeWaived(feeRate) ? (
        <Text testID="manage-autopay-fee-waived">{t('feeWaived')}</Text>
      ) : (
        <Text testID="manage-autopay-fee">{t('fee', { fee: writeFee(payment) })}</Text>
      )}
      <Details icon="cached">
        {nextDay && (
          <Text testID="manage-autopay-recurrence-info">
            {t('recurrenceInfo', { date: ordinalDayOfTheMonth(nextDay.day), day: nextDay.day })}
          </Text>
        )}
        <BoldLine
          i18nKey="paymentMethod"
          value={getPaymentMethodLabel(payment, t)}
          testID="manage-autopay-payment-method"
        />
        {lastPaid ? (
          <BoldLine i18nKey="lastPaid" value={lastPaid} testID="manage-autopay-last-paid" />
        ) : (
          <Text testID="manage-autopay-no-payments-made">{t('noPaymentsMade')}</Text>
        )}
        {nextDates.length > 0 && <Text>{t('nextScheduledDates')}</Text>}
        {nextDates.map((date, place) => (
          <BoldLine
            key={date}
            i18nKey="upcomingDate"
            value={date}
            testID={`manage-autopay-upcoming-payment-date-${place + 1}`}
          />
        ))}
      </Details>
    </CancellationSheet>
  );
}
