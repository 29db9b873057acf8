import { useState } from 'react';
import { isInReview, type PolicyScanStatus } from '../../coverage/policy';
import { useAnsweredSince } from '../../coverage/use-answered-since';
import { useCoveragePolicy } from '../../coverage/use-coverage-policy';
import { useOccupancyAnswer } from '../../coverage/use-occupancy-coverage';

/**
 * A policy and the household's cover; null until known. When a scan ends, the cover changes too, so the
 * scan counts as running until the server has told both. Without a network, the cached ones are shown.
 */
export function useScannedPolicy(coveragePolicyId: string) {
  const { coverage, ...answer } = useOccupancyAnswer();
  const policy = useCoveragePolicy({ coveragePolicyId });
  const status = policy?.policyScanStatus;
  const [shownStatus, setShownStatus] = useState<PolicyScanStatus>();

  const isNews = status !== undefined && status !== shownStatus;
  const isOver = status !== undefined && !isInReview(status);
  const isHouseholdKnown = useAnsweredSince(isNews && isOver, answer);
  if (isNews && (!isOver || isHouseholdKnown || policy?.isFromPhone)) setShownStatus(status);

  if (!policy || !coverage || !shownStatus) return null;
  return { policy: { ...policy, policyScanStatus: shownStatus }, coverage };
}
