import { ProblemError } from '@/shared/api/read-answer';
import { isCombinedError } from '@/shared/errors/combined-error';
import { OnboardingError } from '@/shared/errors/errors';
import type { Sending } from '@/shared/outbox/sending';
import { useSendOrThrow } from '@/shared/outbox/use-send-or-throw';

type Options = { successCallback?: () => void; onFailure?: (cause?: Error) => unknown };

/** For the error page. An answer that says nothing leaves the button to be pressed again. */
export function onboardingErrorOf(cause: Error | undefined) {
  if (cause instanceof ProblemError) {
    return new OnboardingError(cause.problem.message ?? '', { cause });
  }
  return isCombinedError(cause) ? new OnboardingError(cause.message, { cause }) : undefined;
}

/**
 * Tells the server how far the selected home's move-in has come. Only once it has that, the screen goes on.
 */
export function useUpdateOnboardingStatus<Content>(
  sending: Sending<Content, unknown>,
  { successCallback, onFailure }: Options = {},
) {
  const { send, isSending, isInDoubt } = useSendOrThrow(sending, {
    onArrived: successCallback,
    errorOf: (cause) => {
      onFailure?.(cause);
      return onboardingErrorOf(cause);
    },
  });
  return { updateOnboardingStatus: send, updatingOnboardingStatus: isSending, isInDoubt };
}
