import { isInReview } from './policy';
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
