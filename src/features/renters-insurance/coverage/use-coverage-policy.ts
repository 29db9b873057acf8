import { graphql } from '@/shared/api/graphql';
import { ProblemError } from '@/shared/api/read-answer';
import { useAnswer } from '@/shared/api/use-answer';
import { RentersInsuranceError } from '@/shared/errors/errors';
import { useFocusedInterval } from '@/shared/hooks/use-focused-interval';
import { GetUser } from '@/shared/residency/use-user';
import { useResidencyId } from '@/shared/session/session-hooks';
import { PolicyScanStatus } from './policy';
import { readRecord } from './read-record';
import { CoveragePolicyFragment } from './use-coverage-policies';

export const coveragePolicyQuery = graphql(
  `
    query RentersInsuranceCoveragePolicy(
      $coveragePolicyId: ID!
      $residencyId: ID!
      $ignoredNonComplianceReasons: [RentersInsuranceNonComplianceReason!]
    ) {
      rentersInsuranceCoveragePolicy(
        coveragePolicyId: $coveragePolicyId
        residencyId: $residencyId
        ignoredNonComplianceReasons: $ignoredNonComplianceReasons
      ) {
        __typename
        ... on RentersInsuranceCoveragePolicy {
          ...CoveragePolicyFragment
        }
        ... on Problem {
          message
        }
      }
    }
  `,
  [CoveragePolicyFragment],
);

const SCAN_POLL_MS = 3_000;

type Options = { coveragePolicyId: string; pause?: boolean };
export type CoveragePolicyRecord = NonNullable<ReturnType<typeof useCoveragePolicy>>;

/** One policy, with what the scan of its document found; null until known. Polled while the scan runs. */
export function useCoveragePolicy({ coveragePolicyId, pause = false }: Options) {
  const userAnswer = useAnswer({ query: GetUser, variables: {} });
  const answer = useAnswer({
    query: coveragePolicyQuery,
    variables: {
      coveragePolicyId,
      residencyId: useResidencyId(),
      ignoredNonComplianceReasons: [],
    },
    requestPolicy: 'cache-and-network',
    pause,
  });
  const isScanning =
    answer.data?.rentersInsuranceCoveragePolicy.status === PolicyScanStatus.Processing;
  useFocusedInterval({
    callback: answer.refresh,
    intervalMs: SCAN_POLL_MS,
    // The interval begins when the last answer is there.
    disabled: pause || !isScanning || answer.isAsking,
  });

  const hasProblem = userAnswer.failure instanceof ProblemError;
  const user = readRecord(hasProblem ? 'user' : 'coverage policy user', userAnswer);
  const policy = readRecord('coverage policy', answer);
  if (!user || !policy || pause) return null;
  const { __typename: _, status, nonComplianceReasons: found, ...record } = policy;
  if (!found) throw new RentersInsuranceError('unexpected user or coverage policy result');
  if (found.__typename !== 'RentersInsuranceNonComplianceReasons') {
    throw new RentersInsuranceError('non-compliance reasons problem');
  }
  return {
    ...record,
    nonComplianceReasons: found.reasons,
    policyScanStatus: status,
    /** The server couldn't be reached: this is the cached policy, which may be out of date. */
    isFromPhone: !answer.isAsking && !answer.isCurrent,
    residentFullName: `${user.firstName} ${user.lastName}`,
  };
}
