import { OnboardingError } from '@/shared/errors/errors';
import { useFocusedInterval } from '@/shared/hooks/use-focused-interval';
import { useOnboardingSettings } from '@/shared/residency/use-onboarding-settings';
import { useHomeAnswer } from '@/shared/session/use-home-answer';
import { TenantOnboardingInformation } from '../move-in-tasks';

/** After so long, a question that was lost is asked again. */
const ASK_AGAIN_MS = 3_000;

/** What the selected home's move-in still takes; `moveIn` is missing until that is known. */
export function useMoveInTasks() {
  const { obligatedUtilitiesRequired } = useOnboardingSettings();
  const answer = useHomeAnswer(TenantOnboardingInformation, {
    orThrow: OnboardingError,
  });
  const { data, refresh, isCurrent, isOutdated, latestFailure } = answer;
  // What the resident has just done elsewhere would stand here as open until they come back once more.
  useFocusedInterval({
    callback: refresh,
    intervalMs: ASK_AGAIN_MS,
    disabled: latestFailure === undefined,
  });
  return {
    moveIn: data && {
      tasks: data.onboardingFlowSteps.onboardingFlowSteps,
      leaseDocument: data.onboardingFlowSteps.leaseDocuments[0],
      moveInOn: data.residency.moveInOn,
      isWaiting: data.residency.onboardingWaiting,
      obligatedUtilitiesRequired,
    },
    /** The server itself has just said so. */
    isCurrent,
    isOutdated,
    refresh,
  };
}

export type MoveIn = NonNullable<ReturnType<typeof useMoveInTasks>['moveIn']>;
