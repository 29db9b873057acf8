import { useIsFocused } from 'expo-router';
import { useEffect, useEffectEvent } from 'react';
import { onReconnect } from '@/shared/platform/connection';
import type { Sending } from './sending';
import { useSendOnce } from './use-send-once';

/**
 * As `useSendOnce`, for what is kept and has nothing to ask the resident: at each focus, and when there is a
 * network again, what the server doesn't know yet is sent again.
 */
export function useSendUntilKnown<Content, Answer>(
  sending: Sending<Content, Answer>,
  options?: Omit<Parameters<typeof useSendOnce<Content, Answer>>[1] & object, 'isSilentOnFailure'>,
) {
  // A failure that counts as told would be dropped by the next screen, and with it what was to be sent.
  const sent = useSendOnce(sending, { ...options, isSilentOnFailure: true });
  const sendAgain = useEffectEvent(() => {
    for (const { id, status } of sent.parcels) if (status === 'failed') sent.retry(id);
  });
  const isFocused = useIsFocused();
  useEffect(() => {
    if (!isFocused) return undefined;
    sendAgain();
    return onReconnect(() => sendAgain());
  }, [isFocused]);
  return sent;
}
