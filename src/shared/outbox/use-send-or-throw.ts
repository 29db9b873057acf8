import { randomUUID } from 'expo-crypto';
import { useRef } from 'react';
import { useThrowToErrorBoundary } from '@/shared/errors/use-throw-to-error-boundary';
import { useWhen } from '@/shared/hooks/use-when';
import { useIsInFront } from '@/shared/navigation/use-when-in-front';
import type { Sending } from './sending';
import { useSendOnce } from './use-send-once';

type Options<Content, Answer> = NonNullable<Parameters<typeof useSendOnce<Content, Answer>>[1]> & {
  /** What the error page is told; nothing where the resident can simply press again. */
  errorOf: (error: Error | undefined) => Error | undefined;
};

/**
 * Like `useSendOnce`, for a press without a place of its own to say that it failed: the error page says it.
 * The page that "Refresh" brings begins anew, so take it for what can be sent again without harm.
 */
export function useSendOrThrow<Content, Answer>(
  sending: Sending<Content, Answer>,
  { errorOf, ...options }: Options<Content, Answer>,
) {
  const { throwToErrorBoundary } = useThrowToErrorBoundary();
  const { send, isSending, isInDoubt, parcels, discard } = useSendOnce(sending, options);

  // Only what this visit has sent may bring the error page. What an earlier one has sent shows in the
  // screen's data.
  const own = useRef(new Set<string>());
  const isInFront = useIsInFront();
  const sendOwn = (content: Content) => {
    // While the next page comes up, the button can still be pressed.
    if (!isInFront()) return;
    const id = randomUUID();
    own.current.add(id);
    send(content, id);
  };
  const failed = parcels.find(({ status }) => status === 'failed');
  useWhen(failed, ({ id, error }) => {
    discard(id);
    const shown = own.current.has(id) ? errorOf(error) : undefined;
    if (shown) throwToErrorBoundary(shown);
  });

  return { send: sendOwn, isSending, isInDoubt };
}
