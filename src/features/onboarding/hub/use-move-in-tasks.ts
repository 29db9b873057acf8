import { OnboardingError } from '@/shared/errors/errors';
import { useOnboardingSettings } from '@/shared/residency/use-onboarding-settings';
import { useHomeAnswer } from '@/shared/session/use-home-answer';
import { TenantOnboardingInformation } from '../move-in-tasks';

/** What the selected home's move-in still takes; `moveIn` is missing until that is known. */
export function useMoveInTasks() {
  const { obligatedUtilitiesRequired } = useOnboardingSettings();
  const answer = useHomeAnswer(TenantOnboardingInformation, {
    orThrow: OnboardingError,
  });
  const { data, refresh, isCurrent, isOutdated } = answer;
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
