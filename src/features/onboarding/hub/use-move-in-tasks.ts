import type { ResultOf } from 'gql.tada';
import { isProblem } from '@/shared/api/read-answer';
import { OnboardingError } from '@/shared/errors/errors';
import { useHomeAnswer } from '@/shared/session/use-home-answer';
import { TenantOnboardingInformation } from '../move-in-tasks';

/** Nothing for a home that nobody moves into, or that can't be read. */
function readMoveIn({
  onboardingFlowSteps: steps,
  residency,
  residentOnboardingSettings: rules,
}: ResultOf<typeof TenantOnboardingInformation>) {
  if (steps?.__typename !== 'OnboardingFlowStepsType' || residency?.__typename !== 'Residency')
    return undefined;
  return {
    tasks: steps.onboardingFlowSteps,
    leaseDocument: steps.leaseDocuments[0],
    moveInOn: residency.moveInOn,
    isWaiting: residency.onboardingWaiting,
    /** Without an answer, the utilities have to be set up. */
    obligatedUtilitiesRequired:
      rules?.__typename !== 'ResidentOnboardingSettings' || rules.obligatedUtilitiesRequired,
  };
}

export type MoveIn = NonNullable<ReturnType<typeof readMoveIn>>;

/** What the selected home's move-in still takes; `moveIn` is missing until that is known. */
export function useMoveInTasks() {
  const { data, failure, isAsking, refresh } = useHomeAnswer(
    TenantOnboardingInformation,
    // What opens above the tasks changes them, and so does the manager while the app is out of sight.
    { asksOnFocus: true, inParts: true },
  );
  const moveIn = data && readMoveIn(data);
  const steps = data?.onboardingFlowSteps;
  if (isProblem(steps)) throw new OnboardingError(steps.message);
  if (failure && !moveIn) throw new OnboardingError(failure.message, { cause: failure });
  if (data && !moveIn) throw new OnboardingError('Invalid component state');
  return { moveIn, isAsking, refresh };
}
