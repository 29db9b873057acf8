import { graphql } from '@/shared/api/graphql';
import { useAnswer } from '@/shared/api/use-answer';
import { formatCurrencyWithMinimalPrecision } from '@/shared/money/format-currency';
import { useResidencyId } from '@/shared/session/session-hooks';
import { MoveInTasksFragment } from '../move-in-tasks';

const OnboardingData = graphql(
  `
    query OnboardingData($residencyId: ID!) {
      onboardingFlowSteps(residencyId: $residencyId) {
        __typename
        ...MoveInTasksFragment
        ... on Problem {
          message
        }
      }
    }
  `,
  [MoveInTasksFragment],
);

const SecurityDepositAlternativeObligoEligibility = graphql(`
  query SecurityDepositAlternativeObligoEligibility($residencyId: ID!) {
    securityDepositAlternativeObligoEligibility(residencyId: $residencyId) {
      __typename
      ... on SecurityDepositAlternativeObligoEligibility {
        id
        securityBalance
      }
      ... on IneligibleUserProblem {
        message
      }
    }
  }
`);

/** The deposit that the partner would stand in for, and the task that it belongs to. Either may stay unknown. */
export function useDepositOffer() {
  const variables = { residencyId: useResidencyId() };
  const moveIn = useAnswer({ query: OnboardingData, variables });
  const eligibility = useAnswer({ query: SecurityDepositAlternativeObligoEligibility, variables });
  const tasks = moveIn.data?.onboardingFlowSteps.onboardingFlowSteps;
  const answer = eligibility.data?.securityDepositAlternativeObligoEligibility;
  return {
    task: tasks?.find(({ name }) => name === 'SecurityDeposit'),
    securityBalance:
      answer?.__typename === 'SecurityDepositAlternativeObligoEligibility'
        ? formatCurrencyWithMinimalPrecision(answer.securityBalance)
        : undefined,
    failure: eligibility.failure,
    refresh: eligibility.refresh,
    isTaskLoading: moveIn.isLoading,
    isLoading: moveIn.isLoading || eligibility.isLoading,
  };
}
