import { useIsFocused } from 'expo-router';
import { useEffect, useState } from 'react';
import { useFocusedInterval } from '@/shared/hooks/use-focused-interval';

type Answer = { refresh: () => Promise<unknown>; isCurrent: boolean };

const ASK_AGAIN_MS = 3_000;

/**
 * When `hasHappened` turns true, what the cache has may be out of date: this asks the server until it has
 * answered, and gives true from then on.
 */
export function useAnsweredSince(hasHappened: boolean, { refresh, isCurrent }: Answer): boolean {
  const [progress, setProgress] = useState<'asking' | 'asked' | 'answered'>('asking');
  useEffect(() => {
    if (!hasHappened) return undefined;
    let isLate = false;
    void refresh().then(() => isLate || setProgress('asked'));
    return () => {
      isLate = true;
      setProgress('asking');
    };
  }, [hasHappened, refresh]);
  useFocusedInterval({
    callback: refresh,
    intervalMs: ASK_AGAIN_MS,
    disabled: !hasHappened || progress !== 'asked',
  });
  if (hasHappened && progress === 'asked' && isCurrent) setProgress('answered');
  return hasHappened && progress === 'answered';
}

/** The same each time the screen comes to the front. */
export const useAnsweredInFront = (answer: Answer): boolean =>
  useAnsweredSince(useIsFocused(), answer);
