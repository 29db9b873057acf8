import { unstable_useIsNavigating as useIsNavigating, useIsFocused } from 'expo-router';
import { useRef } from 'react';
import { useWhen } from '@/shared/hooks/use-when';

/**
 * For a screen that only redirects: calls `lead` once, when it is given and the screen is in front. When
 * the resident is already going back, it doesn't.
 */
export function useRedirectOnce(lead: (() => void) | undefined) {
  const isFocused = useIsFocused();
  const isLeaving = useIsNavigating();
  const hasLed = useRef(false);
  const isDue = lead !== undefined && isFocused && !isLeaving;
  useWhen(isDue, () => {
    if (hasLed.current) return;
    hasLed.current = true;
    lead?.();
  });
}
