import { useIsFocused } from 'expo-router';
import { useEffect } from 'react';
import { createPauses } from '@/shared/platform/pauses';
import { useIsActive } from './use-is-active';

type FocusedInterval = {
  /**
   * A changed callback starts the count again: keep it the same between renders. It gives false when it has
   * asked in vain, and then has more and more time until the next call.
   */
  callback: () => unknown;
  intervalMs?: number;
  disabled?: boolean;
};

/** Calls back again and again while the screen is in focus and the app in the foreground. */
export function useFocusedInterval({
  callback,
  intervalMs = 3000,
  disabled = false,
}: FocusedInterval) {
  const isFocused = useIsFocused();
  const isActive = useIsActive();
  const isRunning = isFocused && isActive && !disabled;
  useEffect(() => {
    if (!isRunning) return undefined;
    const left = new AbortController();
    const repeat = async () => {
      let pause = createPauses(intervalMs);
      for (;;) {
        await pause(left.signal);
        if (left.signal.aborted) return;
        if ((await callback()) !== false) pause = createPauses(intervalMs);
      }
    };
    void repeat();
    return () => left.abort();
  }, [isRunning, callback, intervalMs]);
}
