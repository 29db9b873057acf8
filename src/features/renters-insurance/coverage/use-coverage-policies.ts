import type { ResultOf } from 'gql.tada';
import { useState } from 'react';
import { graphql } from '@/shared/api/graphql';
import { readDate } from '@/shared/localization/read-date';
import { useResidencyId } from '@/shared/session/session-hooks';
import { useHomeAnswer } from '@/shared/session/use-home-answer';
import { readRecord } from './read-record';
import type { CoverageOptions } from './use-occupancy-coverage';

export const CoveragePolicyFragment = graphql(`
  fragment CoveragePolicyFragment on RentersInsuranceCoveragePolicy {
    endDate
    file {
      id
      mimeType
      name
      size
    }
    id
    liabilityAmountSufficient
    liabilityCoverageAmount
    nonComplianceReasons {
      __typename
      ... on RentersInsuranceNonComplianceReasons {
        reasons
      }
    }
    number
    provider
    source
    startDate
    status
    tenantNames
    uploadedOn
  }
`);

export const coveragePoliciesQuery = graphql(
  `
    query RentersInsuranceCoveragePolicies($residencyId: ID!) {
      rentersInsuranceCoveragePolicies(residencyId: $residencyId) {
        __typename
        ... on RentersInsuranceCoveragePolicies {
          policies {
            ...CoveragePolicyFragment
            submitter {
              __typename
              ... on RentersInsurancePolicyTenantSubmitter {
                id
                name
                type
              }
            }
          }
        }
      }
    }
  `,
  [CoveragePolicyFragment],
);

type Answer = ResultOf<typeof coveragePoliciesQuery>['rentersInsuranceCoveragePolicies'];
export type CoveragePolicy = Extract<Answer, { policies: unknown }>['policies'][number];

export function usePoliciesAnswer({ pollInterval, ...option }: CoverageOptions = {}) {
  const residencyId = useResidencyId();
  const answer = useHomeAnswer(coveragePoliciesQuery, {
    requestPolicy: 'cache-and-network',
    pollMs: pollInterval || undefined,
  });
  const policies = readRecord('coverage policies', answer, option)?.policies ?? null;

  // The first list has to be the server's: it decides where the resident is sent, and a cached one may lack
  // a policy. Once it is there, it stays while the next one loads.
  const [heardFor, setHeardFor] = useState<string>();
  const isHeard = heardFor === residencyId;
  if (policies && !answer.isAsking && !isHeard) setHeardFor(residencyId);
  return { ...answer, policies: isHeard ? policies : null };
}

/** The policies on file; null until the server has been asked. Without a network, the cached ones count. */
export const useCoveragePolicies = (options?: CoverageOptions) =>
  usePoliciesAnswer(options).policies;

/** This tenant has submitted it. */
export const isOf = ({ submitter }: CoveragePolicy, tenantUuid: string) =>
  submitter?.id === tenantUuid && submitter.type === 'Tenant';

/** The policy that was uploaded last: of all, or of those that this tenant has submitted. */
export function getLatestPolicy({
  policies,
  tenantUuid,
}: {
  policies: readonly CoveragePolicy[];
  tenantUuid?: string | null;
}): CoveragePolicy | null {
  const time = ({ uploadedOn }: CoveragePolicy) => readDate(uploadedOn)?.getTime() ?? 0;
  return policies
    .filter((policy) => !tenantUuid || isOf(policy, tenantUuid))
    .reduce<CoveragePolicy | null>(
      (latest, policy) => (latest && time(latest) >= time(policy) ? latest : policy),
      null,
    );
}
