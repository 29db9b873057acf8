import { useEffect, useState } from 'react';
import { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';

const FADE_IN_MS = 200;
const FADE_OUT_MS = 130;

/** Whether to draw something that fades in and out: also while it fades out. */
export function useIsInSight(isOpen: boolean): boolean {
  const [isInSight, setIsInSight] = useState(isOpen);
  if (isOpen && !isInSight) setIsInSight(true);

  useEffect(() => {
    if (isOpen || !isInSight) return;
    // A timer, not the animation's end: nothing may keep a closed window over the screen.
    const timer = setTimeout(() => setIsInSight(false), FADE_OUT_MS);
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
