import { useEffect, useState } from 'react';
import { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';

const FADE_IN_MS = 200;
const FADE_OUT_MS = 130;
/** The second tap of a double tap may come this long after the first. */
export const DOUBLE_TAP_MS = 300;

/**
 * Whether a window that opens and closes is there: it stays for a moment, so that the second of two quick taps
 * presses nothing that lies behind it.
 */
export function useIsInSight(isOpen: boolean): boolean {
  const [isInSight, setIsInSight] = useState(isOpen);
  if (isOpen && !isInSight) setIsInSight(true);

  useEffect(() => {
    if (isOpen || !isInSight) return;
    // A timer, not the animation's end: nothing may keep a closed window over the screen.
    const timer = setTimeout(() => setIsInSight(false), DOUBLE_TAP_MS);
    return () => clearTimeout(timer);
  }, [isOpen, isInSight]);

  return isInSight;
}

/** The style of animated views that fade in when they open and out when they close. */
export function useFade(isOpen: boolean) {
  const opacity = useSharedValue(0);
  useEffect(() => {
    opacity.set(withTiming(isOpen ? 1 : 0, { duration: isOpen ? FADE_IN_MS : FADE_OUT_MS }));
  }, [isOpen, opacity]);
  return useAnimatedStyle(() => ({ opacity: opacity.get() }));
}

/** True for a moment after opening, so that the second of two quick taps doesn't close the window. */
export function useIsEntering() {
  const [isEntering, setIsEntering] = useState(true);
  useEffect(() => {
    const timer = setTimeout(() => setIsEntering(false), DOUBLE_TAP_MS);
    return () => clearTimeout(timer);
  }, []);
  return isEntering;
}
