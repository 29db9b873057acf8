import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { useClient } from 'urql';
import { Datadog } from '@/shared/monitoring/datadog';
import { useAfterDialog } from '@/shared/navigation/use-after-dialog';
import { useFocusEffect } from '@/shared/navigation/use-focus-effect';
import { useResidencyId } from '@/shared/session/session-hooks';
import { usePaymentsHomeEventStream } from '../use-payments-home-event-stream';
import { openPaymentEntry, PaymentNavigationType } from './open-payment-entry';
import { pendingPaymentsQuery, readPendingPayments, type PendingPayment } from './pending-payments';

type Known = {
  pendingPayments: PendingPayment[];
  /** The list was read on this visit, so it needn't be asked for at the press. */
  areCurrent: boolean;
};
export type PaymentNavigationOptions = Known & { pendingPaymentsWarningEnabled: boolean };

/** After this time the resident may have paid elsewhere, and the server is asked once more. */
const FRESH_MS = 60_000;
const forPress = { requestPolicy: 'network-only', timeLimitMs: 10_000 } as const;

/** What the last press is waiting for. Further presses do nothing meanwhile. */
type Step =
  { is: 'idle' } | { is: 'checking' | 'warning' | 'closing'; type: PaymentNavigationType };
const idle: Step = { is: 'idle' };

/**
 * Leads from a pay button to the payment. When a payment may be under way already, the resident is warned
 * first. When they leave the page, the press is forgotten.
 */
export function usePaymentNavigationHandlers({
  pendingPaymentsWarningEnabled,
  ...known
}: PaymentNavigationOptions) {
  const sendEvent = usePaymentsHomeEventStream();
  const { isFresh, askServer } = usePendingPayments(known);
  const [step, setStep] = useState<Step>(idle);
  useFocusEffect(() => () => setStep(idle), []);

  const leave = (type: PaymentNavigationType) => {
    setStep(idle);
    openPaymentEntry(type);
  };
  const warnOrLeave = (type: PaymentNavigationType, pendingPayments: PendingPayment[]) => {
    if (!pendingPaymentsWarningEnabled || pendingPayments.length === 0) return leave(type);
    setStep({ is: 'warning', type });
    return sendEvent({
      eventName: 'payments_home_frontend_events',
      eventData: { event_description: 'Pending Payment Dialog Shown', error_message: null },
    });
  };
  const start = (type: PaymentNavigationType) => {
    if (step.is !== 'idle') return;
    if (!pendingPaymentsWarningEnabled || isFresh()) warnOrLeave(type, known.pendingPayments);
    else setStep({ is: 'checking', type });
  };

  const ask = useEffectEvent(askServer);
  const goOn = useEffectEvent(warnOrLeave);
  useEffect(() => {
    if (step.is !== 'checking') return undefined;
    let isOver = false;
    void ask().then((pendingPayments) => !isOver && goOn(step.type, pendingPayments));
    return () => void (isOver = true);
  }, [step]);
  useAfterDialog(step.is === 'closing', () => 'type' in step && leave(step.type));

  return {
    handleStandardPayNavigation: () => start(PaymentNavigationType.Standard),
    handleApplePayNavigation: () => start(PaymentNavigationType.ApplePay),
    isChecking: step.is === 'checking',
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

function usePendingPayments({ pendingPayments, areCurrent }: Known) {
  const client = useClient();
  const residencyId = useResidencyId();
  const heardAt = useRef(0);
  useEffect(() => {
    heardAt.current = areCurrent ? Date.now() : 0;
  }, [areCurrent]);
  return {
    isFresh: () => Date.now() - heardAt.current < FRESH_MS,
    /** When the server can't be reached, what is known counts. */
    askServer: async () => {
      const { data } = await client
        .query(pendingPaymentsQuery, { residencyId }, forPress)
        .toPromise();
      return data ? readPendingPayments(data.immediatePendingPayments) : pendingPayments;
    },
  };
}
