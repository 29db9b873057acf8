import { useRouter } from 'expo-router';
import { useRef, useState } from 'react';
import { useThrowToErrorBoundary } from '@/shared/errors/use-throw-to-error-boundary';
import { useWhen } from '@/shared/hooks/use-when';
import { useSendOnce } from '@/shared/outbox/use-send-once';
import type { Confirmation } from './confirmation';
import type { Partner } from './partner';

/**
 * Confirms a connected account with the server, then opens the thanks. When the phone still has a
 * confirmation without an answer, also from an earlier visit, that one is settled first: nobody should have
 * to sign in again.
 */
export function useConfirmOnce({ name, confirmation }: Partner) {
  const router = useRouter();
  const { throwToErrorBoundary } = useThrowToErrorBoundary();
  const { send, isInDoubt, parcels, failure } = useSendOnce(confirmation, {
    onArrived: ({ refusal }) => (refusal ? throwToErrorBoundary(refusal) : setIsConfirmed(true)),
  });

  // Once it has begun, the screen ends with thanks or the error page.
  const [isConfirming, setIsConfirming] = useState(parcels.length > 0);
  const [isConfirmed, setIsConfirmed] = useState(false);
  useWhen(isConfirmed, () => router.replace(`/renters-insurance/${name}/confirmation`));

  // A failure from before this screen opened doesn't count: that confirmation is being sent again.
  const [formerFailure] = useState(failure);
  useWhen(failure !== formerFailure && failure, throwToErrorBoundary);

  const heard = useRef(new Set<string>());

  return {
    /** When a partner reports the same twice, it is confirmed once. Something newer waits for its turn. */
    confirm: (said: Confirmation) => {
      const text = JSON.stringify(said);
      if (heard.current.has(text)) return;
      heard.current.add(text);
      setIsConfirming(true);
      send(said);
    },
    isConfirming,
    isInDoubt,
  };
}
