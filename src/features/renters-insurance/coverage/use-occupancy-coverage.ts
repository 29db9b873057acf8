import type { ResultOf } from 'gql.tada';
import { graphql } from '@/shared/api/graphql';
import type { ProblemOf } from '@/shared/api/read-answer';
import { useHomeAnswer } from '@/shared/session/use-home-answer';
import { readRecord, type FailureOption } from './read-record';

export const occupancyCoverageQuery = graphql(`
  query RentersInsuranceOccupancyCoverage($residencyId: ID!) {
    rentersInsuranceOccupancyCoverage(residencyId: $residencyId) {
      __typename
      ... on RentersInsuranceOccupancyCoverage {
        adminFee
        id
        insuranceRequired
        requireProof
        moveInDate
        moveOutDate
        leaseEnabledInsuranceAllowed
        lliFee
        rentersInsuranceAllowed
        requiredCoverageAmount
        tidewatchEnabled
        tidewatchAutomationEnabled
        tenantCovered
        uncoveredTenantNames
      }
      ... on Problem {
        message
      }
    }
  }
`);

type Answer = ResultOf<typeof occupancyCoverageQuery>['rentersInsuranceOccupancyCoverage'];
export type OccupancyCoverage = Exclude<Answer, ProblemOf<Answer>>;

export type CoverageOptions = FailureOption & {
  /** In milliseconds, while the screen is in front. */
  pollInterval?: number;
};

export function useOccupancyAnswer({ pollInterval, ...option }: CoverageOptions = {}) {
  const answer = useHomeAnswer(occupancyCoverageQuery, {
    requestPolicy: 'cache-and-network',
    pollMs: pollInterval || undefined,
  });
  return { ...answer, coverage: readRecord('occupancy coverage', answer, option) };
}

/** What the lease asks for, and who in the household has it; null until known. */
export const useOccupancyCoverage = (options?: CoverageOptions) =>
  useOccupancyAnswer(options).coverage;
