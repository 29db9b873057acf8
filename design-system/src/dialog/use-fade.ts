import { useEffect, useState } from 'react';
import { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { isWeb } from '../platform-flags';

const FADE_IN_MS = 200;
const FADE_OUT_MS = 130;
/** The second tap of a double tap may come this long after the first. */
const DOUBLE_TAP_MS = 300;

/**
 * How long a closed window stays. On a phone, the second of two quick taps presses nothing that lies behind it;
 * a browser knows a double click, and its keys belong to the page as soon as they can.
 */
export const closingTime = (animationMs: number) => (isWeb ? animationMs : DOUBLE_TAP_MS);

/** Whether to draw something that fades in and out: also while it fades out. */
export function useIsInSight(isOpen: boolean): boolean {
  const [isInSight, setIsInSight] = useState(isOpen);
  if (isOpen && !isInSight) setIsInSight(true);

  useEffect(() => {
    if (isOpen || !isInSight) return;
    // A timer, not the animation's end: nothing may keep a closed window over the screen.
    const timer = setTimeout(() => setIsInSight(false), closingTime(FADE_OUT_MS));
    return () => clearTimeout(timer);
  }, [isOpen, isInSight]);

  return isInSight;
}

/** The style of animated views that fade in when they open and out when they close. */
export function useFade(isOpen: boolean, fadeInMs = FADE_IN_MS) {
  const opacity = useSharedValue(0);
  useEffect(() => {
    opacity.set(withTiming(isOpen ? 1 : 0, { duration: isOpen ? fadeInMs : FADE_OUT_MS }));
  }, [isOpen, fadeInMs, opacity]);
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
