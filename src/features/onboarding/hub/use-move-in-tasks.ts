import type { ResultOf } from 'gql.tada';
import { OnboardingError } from '@/shared/errors/errors';
import { useOnboardingSettings } from '@/shared/residency/use-onboarding-settings';
import { useHomeAnswer } from '@/shared/session/use-home-answer';
import { TenantOnboardingInformation } from '../move-in-tasks';

/** Nothing for a home that nobody moves into, or that can't be read. */
export function readMoveIn(
  { onboardingFlowSteps: steps, residency }: ResultOf<typeof TenantOnboardingInformation>,
  obligatedUtilitiesRequired: boolean,
) {
  if (steps.__typename !== 'OnboardingFlowStepsType' || residency.__typename !== 'Residency')
    return undefined;
  return {
    tasks: steps.onboardingFlowSteps,
    leaseDocument: steps.leaseDocuments[0],
    moveInOn: residency.moveInOn,
    isWaiting: residency.onboardingWaiting,
    obligatedUtilitiesRequired,
  };
}

export type MoveIn = NonNullable<ReturnType<typeof readMoveIn>>;

/** What the selected home's move-in still takes; `moveIn` is missing until that is known. */
export function useMoveInTasks() {
  const { obligatedUtilitiesRequired } = useOnboardingSettings();
  const { data, isOutdated, isAsking, refresh } = useHomeAnswer(
    TenantOnboardingInformation,
    // What opens above the tasks changes them, and so does the manager while the app is out of sight.
    { asksOnFocus: true, orThrow: OnboardingError },
  );
  return {
    moveIn: data && readMoveIn(data, obligatedUtilitiesRequired),
    /** There may be others by now. */
    areOutdated: isOutdated || isAsking,
    isAsking,
    refresh,
  };
}
