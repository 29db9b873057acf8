import { usePathname } from 'expo-router';
import { useEventStream } from '@/shared/event-stream/use-event-stream';
import { useFocusEffect } from '@/shared/navigation/use-focus-effect';
import { useBuyFlowStore } from '../buy-flow-store';

type InvalidInput = {
  data?: object | null;
  invalid?: boolean;
  message?: string;
  /** It isn't known yet whether anything is wrong. */
  pause?: boolean;
};

/** Tells the business what keeps a resident on a step: once a visit, and again when it changes. */
export function useCreateBuyFlowValidationErrorEvent({
  data,
  invalid = false,
  message = '',
  pause = false,
}: InvalidInput) {
  const sendEvent = useEventStream();
  const path = usePathname();
  const flowId = useBuyFlowStore((state) => state.flowId);
  const errorData = data && Object.keys(data).length > 0 ? JSON.stringify(data) : null;

  useFocusEffect(() => {
    if (!invalid || pause) return undefined;
    // With a delay, so that a redirect or further typing cancels it.
    const timer = setTimeout(() => {
      const eventData = { error_data: errorData, error_message: message, flow_id: flowId, path };
      void sendEvent({
        eventName: 'renters_insurance_buy_flow_frontend_validation_errors',
        eventData,
      });
    });
    return () => clearTimeout(timer);
  }, [invalid, pause, errorData, message, flowId, path, sendEvent]);
}
