/*
 * Gives the caller a function that sets the status of the task named UtilitySetup by whether there
 * are providers. The hook looks the task up among the flow steps while rendering, and the returned
 * function compares and sends. Called before the steps are loaded, it does nothing.
 */
import { useClient } from 'urql';
import { graphql } from '@/shared/api/graphql';
import { useOnboardingSettings } from '@/shared/residency/use-onboarding-settings';
import { useResidencyId } from '@/shared/session/session-hooks';
import { useHomeAnswer } from '@/shared/session/use-home-answer';
import { TasksWithUtilitiesFragment } from '../documents';

const ConciergeIntroQuery = graphql(
  `
    query ConciergeIntro($residencyId: ID!) {
      onboardingFlowSteps(residencyId: $residencyId) {
        __typename
        ...TasksWithUtilitiesFragment
      }
    }
  `,
  [TasksWithUtilitiesFragment],
);

const UpdateTask = graphql(`
  mutation UpdateOnboardingFlowStepFromConciergeIntro(
    $id: ID!
    $residencyId: ID!
    $status: OnboardingFlowStepStatus!
    $actionRequired: Boolean!
  ) {
    updateOnboardingFlowStep(
      input: {
        id: $id
        residencyId: $residencyId
        status: $status
        actionRequired: $actionRequired
      }
    ) {
      __typename
      ... on OnboardingFlowStepType {
        id
        actionRequired
        status
      }
    }
  }
`);

/**
 * Brings the move-in's task in line with what there is to set up: it is begun with the first utility, and
 * done where there is none. Nobody waits for it: the task can be opened again.
 */
export function useFollowProviders(hasProviders: boolean) {
  const client = useClient();
  const residencyId = useResidencyId();
  const { obligatedUtilitiesRequired } = useOnboardingSettings();
  const { data } = useHomeAnswer(ConciergeIntroQuery);
  const task = data?.onboardingFlowSteps.onboardingFlowSteps.find(
    ({ name }) => name === 'UtilitySetup',
  );
  return () => {
    const status = hasProviders ? 'InProgress' : 'Complete';
    // A completed task is never taken back to "InProgress", even with providers. One that is
    // "InProgress" isn't sent again while there are providers, but goes to "Complete" when there
    // are none.
    if (!task || task.status === 'Complete' || task.status === status) return;
    // Where there is nothing to set up, no action is required, whatever the setting says.
    const actionRequired = hasProviders && obligatedUtilitiesRequired;
    // urql resolves this promise even when the request fails, with the error inside the result, so
    // leaving it unawaited causes no unhandled rejection.
    void client
      .mutation(UpdateTask, { id: task.id, residencyId, status, actionRequired })
      .toPromise();
  };
}
