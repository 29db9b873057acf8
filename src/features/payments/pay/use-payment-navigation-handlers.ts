import { useState } from 'react';
import { useWhen } from '@/shared/hooks/use-when';
import { Datadog } from '@/shared/monitoring/datadog';
import { useAfterDialog } from '@/shared/navigation/use-after-dialog';
import { useFocusEffect } from '@/shared/navigation/use-focus-effect';
import { usePaymentsHomeEventStream } from '../use-payments-home-event-stream';
import { openPaymentEntry, PaymentNavigationType } from './open-payment-entry';
import type { PendingPayment } from './pending-payments-dialog';

export type PaymentNavigationOptions = {
  pendingPayments: PendingPayment[];
  pendingPaymentsWarningEnabled: boolean;
  /** The page is reading the list: a press waits for that. */
  isAsking: boolean;
};

/** What the last press is waiting for. Further presses do nothing meanwhile. */
type Step = { is: 'idle' } | { is: 'pressed' | 'warning' | 'closing'; type: PaymentNavigationType };
const idle: Step = { is: 'idle' };

/**
 * Leads from a pay button to the payment. When a payment may be under way already, the resident is warned
 * first. When they leave the page, the press is forgotten.
 */
export function usePaymentNavigationHandlers({
  pendingPayments,
  pendingPaymentsWarningEnabled,
  isAsking,
}: PaymentNavigationOptions) {
  const sendEvent = usePaymentsHomeEventStream();
  const [step, setStep] = useState<Step>(idle);
  useFocusEffect(() => () => setStep(idle), []);

  const leave = (type: PaymentNavigationType) => {
    setStep(idle);
    openPaymentEntry(type);
  };
  const start = (type: PaymentNavigationType) => {
    if (step.is === 'idle') setStep({ is: 'pressed', type });
  };
  const isWaiting = step.is === 'pressed' && pendingPaymentsWarningEnabled && isAsking;
  useWhen(step.is === 'pressed' && !isWaiting && step, ({ type }) => {
    if (!pendingPaymentsWarningEnabled || pendingPayments.length === 0) return leave(type);
    setStep({ is: 'warning', type });
    return sendEvent({
      eventName: 'payments_home_frontend_events',
      eventData: { event_description: 'Pending Payment Dialog Shown', error_message: null },
    });
  });
  useAfterDialog(step.is === 'closing', () => 'type' in step && leave(step.type));

  return {
    handleStandardPayNavigation: () => start(PaymentNavigationType.Standard),
    handleApplePayNavigation: () => start(PaymentNavigationType.ApplePay),
    isWaiting,
    isDialogVisible: step.is === 'warning',
    handlePendingPaymentsContinue: () => {
      if (step.is === 'warning') setStep({ is: 'closing', type: step.type });
      else {
        Datadog.logError(
          'Payments.usePaymentNavigationHandlers: Can not navigate to payments flow.  No payment type set',
        );
      }
    },
    handlePendingPaymentsCancel: () => setStep(idle),
  };
}
