import { useCallback } from 'react';
import { useEventStream } from '@/shared/event-stream/use-event-stream';
import { Datadog } from '@/shared/monitoring/datadog';

type PaymentsEvent = { eventName: string; eventData: Record<string, unknown> };

/** Tells the business behind the payments what a resident saw or did. Nobody waits for it, and it never fails. */
export function usePaymentsHomeEventStream() {
  const sendEvent = useEventStream();
  return useCallback(
    (event: PaymentsEvent) => {
      try {
        void sendEvent(event);
      } catch (cause) {
        Datadog.addError(new Error('usePaymentsHomeEventStream', { cause }));
      }
    },
    [sendEvent],
  );
}
