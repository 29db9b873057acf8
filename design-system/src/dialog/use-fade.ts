import { useEffect, useState } from 'react';
import {
  useAnimatedStyle,
  useReducedMotion,
  useSharedValue,
  withTiming,
} from 'react-native-reanimated';

const FADE_IN_MS = 200;
const FADE_OUT_MS = 130;

/** Keeps content mounted until it has faded out. `fade` goes on the animated views that fade. */
export function useFade(isVisible: boolean) {
  const [isMounted, setIsMounted] = useState(isVisible);
  if (isVisible && !isMounted) setIsMounted(true);

  const prefersStillness = useReducedMotion();
  const opacity = useSharedValue(0);
  const fade = useAnimatedStyle(() => ({ opacity: opacity.get() }));

  useEffect(() => {
    const duration = prefersStillness ? 0 : isVisible ? FADE_IN_MS : FADE_OUT_MS;
    opacity.set(withTiming(isVisible ? 1 : 0, { duration }));
    if (isVisible) return;
    // A timer, not the animation's end: nothing may keep a closed window over the screen.
    const timer = setTimeout(() => setIsMounted(false), duration);
    return () => clearTimeout(timer);
  }, [isVisible, opacity, prefersStillness]);

  return { isMounted, fade };
}
