import { useEffect, useRef } from 'react';
import { useClient } from 'urql';
import { useSingleRun } from '@/shared/hooks/use-single-run';
import { useResidencyId } from '@/shared/session/session-hooks';
import { checkAndPollLeaseDocument, type LeaseDocumentCheckResult } from './lease-check';

/** The loading screen stays at least this long: if it flashed, it would only startle. */
const LEAST_MS = 2000;

/**
 * Looks for the lease once the resident has chosen their benefits. A second call joins the first. When the
 * hub has closed, as for another home, `onEnd` isn't called. The check counts as running until `onEnd` is
 * through.
 */
export function useLeaseCheck(onEnd: (result: LeaseDocumentCheckResult) => unknown) {
  const client = useClient();
  const residencyId = useResidencyId();
  const isShown = useRef(false);
  useEffect(() => {
    isShown.current = true;
    return () => void (isShown.current = false);
  }, []);

  const { run, isRunning } = useSingleRun(async () => {
    const [result] = await Promise.all([
      checkAndPollLeaseDocument(client, residencyId),
      new Promise((resolve) => setTimeout(resolve, LEAST_MS)),
    ]);
    if (isShown.current) await onEnd(result);
  });
  return { checkLease: () => void run(), isCheckingLease: isRunning };
}
