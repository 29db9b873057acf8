import { useCallback, useState } from 'react';
import { useFocusedInterval } from '@/shared/hooks/use-focused-interval';

const EVERY_MS = 2000;
const MOST = 5;

/**
 * The portal says that something is signed, and the server may not show it yet. Call what this gives when
 * the resident is back: a few times, the server is asked again until nothing is missing.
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
