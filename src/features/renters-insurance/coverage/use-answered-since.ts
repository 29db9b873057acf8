import { useIsFocused } from 'expo-router';
import { useEffect, useState } from 'react';

type Answer = { refresh: () => Promise<unknown>; isCurrent: boolean };

/**
 * When `hasHappened` turns true, what the cache has may be out of date: this asks the server, and gives true
 * once it has answered.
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
  if (hasHappened && progress === 'asked' && isCurrent) setProgress('answered');
  return hasHappened && progress === 'answered';
}

/** The same each time the screen comes to the front. */
export const useAnsweredInFront = (answer: Answer): boolean =>
  useAnsweredSince(useIsFocused(), answer);
