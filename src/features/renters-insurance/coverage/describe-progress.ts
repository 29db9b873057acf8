import { keyOf, readReasons } from './non-compliance';
import { isInReview, NonComplianceReason } from './policy';
import type { CoveragePolicy } from './use-coverage-policies';
import type { OccupancyCoverage } from './use-occupancy-coverage';

/**
 * What has come already of a requirement, by the name of its text: whoever has proved a policy isn't asked
 * as if there were none.
 */
export function describeProgress(
  { tenantCovered, uncoveredTenantNames }: OccupancyCoverage,
  latestPolicy: CoveragePolicy | null,
) {
  if (tenantCovered) {
    return uncoveredTenantNames.length > 0
      ? 'tpi.scanResult.notFullyCoveredWarning.subtitle'
      : 'tpi.scanResult.subtitle';
  }
  return isInReview(latestPolicy?.status) ? 'tpi.scanProcessing.tooLong.title' : undefined;
}

/** Why the policy on file doesn't do, by the name of its text. */
export function describeIssue({ status, nonComplianceReasons }: CoveragePolicy) {
  const [reason, ...others] = readReasons(status, nonComplianceReasons?.reasons);
  if (!reason || reason === NonComplianceReason.UNKNOWN_ERROR) return undefined;
  const issue = others.length > 0 ? 'multipleProblems' : keyOf(reason);
  return `tpi.scanResult.nonCompliantPolicy.${issue}.title` as const;
}
