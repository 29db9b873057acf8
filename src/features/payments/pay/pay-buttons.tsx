import { useTranslation } from 'react-i18next';
import type { Money } from '@/shared/money/money';
import { ApplePayButton } from '@/shared/platform/does-nothing-on-android';
import { WaitingButton } from '@/shared/page/waiting-button';
import { PendingPaymentsDialog } from './pending-payments-dialog';
import {
  usePaymentNavigationHandlers,
  type PaymentNavigationOptions,
} from './use-payment-navigation-handlers';

export type PayButtonsProps = PaymentNavigationOptions & {
  mustPayBalanceInFull: boolean;
  openChargeBalanceAmount: Money;
};

/** The way to pay, and the warning that stands before it. */
export function PayButtons({
  mustPayBalanceInFull,
  openChargeBalanceAmount,
  ...options
}: PayButtonsProps) {
  const { t } = useTranslation('payments', { keyPrefix: 'paymentsPage' });
  const pay = usePaymentNavigationHandlers(options);
  // When the whole balance has to be paid and there is none, one can only set up autopay.
  const isForLater = mustPayBalanceInFull && openChargeBalanceAmount.value <= 0;
  return (
    <>
      <PendingPaymentsDialog
        visible={pay.isDialogVisible}
        pendingPayments={options.pendingPayments}
        onContinue={pay.handlePendingPaymentsContinue}
        onCancel={pay.handlePendingPaymentsCancel}
      />
      <WaitingButton
        text={isForLater ? t('setUpAutopay') : t('makePayment')}
        trackingId={isForLater ? 'set-up-autopay' : 'make-payment'}
        isWaiting={pay.isWaiting}
        onPress={pay.handleStandardPayNavigation}
      />
      <ApplePayButton onPress={pay.handleApplePayNavigation} />
    </>
  );
}
