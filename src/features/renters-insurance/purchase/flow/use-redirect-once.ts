import { unstable_useIsNavigating as useIsNavigating, useIsFocused } from 'expo-router';
import { useEffect, useEffectEvent, useRef } from 'react';

/**
 * For a screen that is only on the way: leads on as soon as there is somewhere to go, once. Whoever is on the
 * way back already isn't led in again.
 */
export function useRedirectOnce(lead: (() => void) | undefined) {
  const isFocused = useIsFocused();
  const isLeaving = useIsNavigating();
  const hasLed = useRef(false);
  const isDue = lead !== undefined && isFocused && !isLeaving;
  const go = useEffectEvent(() => lead?.());
  useEffect(() => {
    if (!isDue || hasLed.current) return;
    hasLed.current = true;
    go();
  }, [isDue]);
}
