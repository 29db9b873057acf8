import { graphql } from '@/shared/api/graphql';
import { useHomeAnswer } from '@/shared/session/use-home-answer';
import { readRecord } from './read-record';

export const optimalGroupPolicyQuery = graphql(`
  query RentersInsuranceLeaseEnabledOptimalGroupPolicy($residencyId: ID!) {
    rentersInsuranceLeaseEnabledOptimalGroupPolicy(residencyId: $residencyId) {
      __typename
      ... on RentersInsuranceLeaseEnabledGroupPolicy {
        monthlyPremiumAmount
        contentLimit
        lossOfUse
        liabilityAmount
      }
      ... on Problem {
        message
      }
    }
  }
`);

/** The insurance that comes with the lease; null until known. */
export const useOptimalGroupPolicy = ({ pause = false }: { pause?: boolean } = {}) =>
  readRecord(
    'optimal group policy',
    useHomeAnswer(optimalGroupPolicyQuery, { requestPolicy: 'cache-and-network', pause }),
  );
