import { useCallback } from 'react';
import { useEventStream } from '@/shared/event-stream/use-event-stream';
import { Money } from '@/shared/money/money';
import { useFocusEffect } from '@/shared/navigation/use-focus-effect';
import { useBuyFlow } from '../flow/buy-flow-provider';
import { useProductInfo } from '../product/product-info';
import { useCurrentCoverageList } from '../flow/use-current-coverage-list';
import type { BuyFlowStepName } from '../purchase-names';
import { useQuotes } from '../quotes/use-quotes';

// What residents were offered and what they were charged, so that a price can be explained later.

/** Tells what is chosen and what is on offer: once when the prices are there, and at each other choice. */
export function useSnapshotCurrentCoverageList(stepName: BuyFlowStepName) {
  const sendEvent = useEventStream();
  const [buyFlow] = useBuyFlow();
  const [coverages] = useCurrentCoverageList();
  const product = useProductInfo();
  const quotes = useQuotes();

  const isKnown = buyFlow && product && quotes.length > 0;
  // Compared as text, so that a refresh with the same content sends nothing.
  const snapshot =
    isKnown &&
    JSON.stringify({
      current_coverage_list: coverages,
      product_info: product,
      quotes,
      schema_name: buyFlow.schemaName,
      step_name: stepName,
    });

  useFocusEffect(() => {
    if (!snapshot) return;
    const eventName = 'renters_insurance_current_coverage_list_snapshot';
    void sendEvent({ eventName, eventData: JSON.parse(snapshot) });
  }, [snapshot, sendEvent]);
}

/** Gives the way to tell what the card was charged with. */
export function useSnapshotDownPaymentAmount() {
  const sendEvent = useEventStream();
  const [buyFlow] = useBuyFlow();
  return useCallback(
    ({ downPaymentAmount }: { downPaymentAmount: string | null }) => {
      if (!buyFlow) return;
      void sendEvent({
        eventName: 'renters_insurance_down_payment_amount_snapshot',
        eventData: {
          down_payment_amount: Money.read(downPaymentAmount)?.value,
          schema_name: buyFlow.schemaName,
        },
      });
    },
    [buyFlow, sendEvent],
  );
}
