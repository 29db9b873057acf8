import { useEffect, useState } from 'react';
import { isInReview, type PolicyScanStatus } from '../../coverage/policy';
import { useCoveragePolicy } from '../../coverage/use-coverage-policy';
import { useOccupancyAnswer } from '../../coverage/use-occupancy-coverage';

/**
 * A policy, and where the household stands with it; null until known. A scan that ends also changes the
 * household: until the server has said how, it goes on.
 */
export function useFindings(coveragePolicyId: string) {
  const { coverage, refresh } = useOccupancyAnswer();
  const policy = useCoveragePolicy({ coveragePolicyId });
  const status = policy?.policyScanStatus;
  const [shownStatus, setShownStatus] = useState<PolicyScanStatus>();
  if (status && isInReview(status) && shownStatus !== status) setShownStatus(status);

  const isNews = status !== undefined && status !== shownStatus;
  useEffect(() => {
    if (!isNews) return undefined;
    let isLatest = true;
    void refresh().then(() => isLatest && setShownStatus(status));
    return () => {
      isLatest = false;
    };
  }, [isNews, status, refresh]);

  if (!policy || !coverage || !shownStatus) return null;
  return { policy: { ...policy, policyScanStatus: shownStatus }, coverage };
}
