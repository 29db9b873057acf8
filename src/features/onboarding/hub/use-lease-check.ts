import { useEffect, useRef } from 'react';
import { useClient } from 'urql';
import { useSingleRun } from '@/shared/hooks/use-single-run';
import { useResidencyId } from '@/shared/session/session-hooks';
import { checkAndPollLeaseDocument, type LeaseDocumentCheckResult } from './lease-check';

/** A sign that comes and goes at once only startles. */
const LEAST_MS = 2000;

/**
 * Looks for the lease once the resident has chosen their benefits. Asked again meanwhile, it goes on with
 * the same look. Nobody hears of the end once the hub is gone, as with another home. What follows from it
 * may take its time, and counts as a part of it.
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
