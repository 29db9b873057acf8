import { useEffect, useEffectEvent } from 'react';
import { ProblemError } from '@/shared/api/read-answer';
import { isCombinedError } from '@/shared/errors/combined-error';
import { OnboardingError } from '@/shared/errors/errors';
import { useThrowToErrorBoundary } from '@/shared/errors/use-throw-to-error-boundary';
import type { Sending } from '@/shared/outbox/sending';
import { useSendOnce } from '@/shared/outbox/use-send-once';

type Options = { successCallback?: () => void };

/**
 * Tells the server how far the selected home's move-in has come. Only once it has that, the screen goes
 * on; a refusal shows the error page, and an answer that says nothing leaves the button to be pressed again.
 */
export function useUpdateOnboardingStatus<Content>(
  sending: Sending<Content, unknown>,
  { successCallback }: Options = {},
) {
  const { throwToErrorBoundary } = useThrowToErrorBoundary();
  const { send, isSending, parcels, discard } = useSendOnce(sending, {
    onArrived: successCallback,
  });

  const failed = parcels.find(({ status }) => status === 'failed');
  const giveUp = useEffectEvent(({ id, error }: NonNullable<typeof failed>) => {
    // The status can be sent again without harm: the page that "Refresh" brings begins anew.
    discard(id);
    if (error instanceof ProblemError) {
      throwToErrorBoundary(new OnboardingError(error.problem.message ?? '', { cause: error }));
    } else if (isCombinedError(error)) {
      throwToErrorBoundary(new OnboardingError(error.message, { cause: error }));
    }
  });
  useEffect(() => {
    if (failed) giveUp(failed);
  }, [failed]);

  return { updateOnboardingStatus: send, updatingOnboardingStatus: isSending };
}
