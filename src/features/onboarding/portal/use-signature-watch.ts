import { useCallback, useState } from 'react';
import { useFocusedInterval } from '@/shared/hooks/use-focused-interval';

const EVERY_MS = 2000;
const MOST = 5;

/**
 * When something was signed in the portal, the server may show it late. Call the function that this returns
 * when the resident is back: it asks the server a few times, until nothing is missing.
 */
export function useSignatureWatch(isMissing: boolean, refresh: () => Promise<unknown>) {
  const [left, setLeft] = useState(0);
  const ask = useCallback(() => {
    setLeft((count) => count - 1);
    void refresh();
  }, [refresh]);
  useFocusedInterval({
    callback: ask,
    intervalMs: EVERY_MS,
    disabled: left === 0 || !isMissing,
  });
  return () => setLeft(MOST);
}
