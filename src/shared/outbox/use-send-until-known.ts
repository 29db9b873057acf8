import { useIsFocused } from 'expo-router';
import { useWhen } from '@/shared/hooks/use-when';
import type { Sending } from './sending';
import { useSendOnce } from './use-send-once';

/**
 * As `useSendOnce`, for what is kept and has nothing to ask the resident: at each focus, what the server
 * doesn't know yet is sent again.
 */
export function useSendUntilKnown<Content, Answer>(
  sending: Sending<Content, Answer>,
  options?: Parameters<typeof useSendOnce<Content, Answer>>[1],
) {
  const sent = useSendOnce(sending, options);
  const isFocused = useIsFocused();
  useWhen(isFocused, () => {
    for (const { id, status } of sent.parcels) if (status === 'failed') sent.retry(id);
  });
  return sent;
}
