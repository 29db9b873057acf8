import { useLayoutEffect, useRef, useState } from 'react';
import { Easing } from 'react-native';
import { Animated } from '../animated';
import { isWeb } from '../platform-flags';

/** A number for an animated view, which moves to each new `target`. */
export function useEased(target: number, duration: number) {
  const [value] = useState(() => new Animated.Value(target));
  const latest = useRef(target);
  useLayoutEffect(() => {
    if (target === latest.current) return;
    latest.current = target;
    Animated.timing(value, {
      toValue: target,
      duration,
      easing: Easing.out(Easing.ease),
      useNativeDriver: !isWeb,
    }).start();
  }, [value, target, duration]);
  return value;
}
