import { keyOf, readReasons } from './non-compliance';
import { isInReview, NonComplianceReason } from './policy';
import type { CoveragePolicy } from './use-coverage-policies';
import type { OccupancyCoverage } from './use-occupancy-coverage';

/**
 * The text that says how far a resident is with the requirement, so that somebody who has proved a policy
 * isn't asked for one as if there were none.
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

/** The text that says why the policy on file isn't good enough. */
export function describeIssue({ status, nonComplianceReasons }: CoveragePolicy) {
  const [reason, ...others] = readReasons(status, nonComplianceReasons?.reasons);
  if (!reason || reason === NonComplianceReason.UNKNOWN_ERROR) return undefined;
  const issue = others.length > 0 ? 'multipleProblems' : keyOf(reason);
  return `tpi.scanResult.nonCompliantPolicy.${issue}.title` as const;
}
