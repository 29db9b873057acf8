import { useCallback } from 'react';
import { useEventStream } from '@/shared/event-stream/use-event-stream';
import type { WidgetEvent } from '../purchase-names';

/** Tells the business what the card's page has done, and nothing of the card. */
export function useWidgetEvent(flowId: string) {
  const sendEvent = useEventStream();
  return useCallback(
    (type: WidgetEvent) =>
      void sendEvent({
        eventName: 'renters_insurance_buy_flow_payment_widget_events',
        eventData: { type, flow_id: flowId },
      }),
    [sendEvent, flowId],
  );
}
