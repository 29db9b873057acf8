import { useEffect, useState, type ReactNode } from 'react';
import { AccessibilityInfo, Easing } from 'react-native';
import { Animated } from '../animated';

/**
 * Turns what it holds, or fades it in and out for residents who want less motion. A ring that turns is
 * the first thing that the app draws, so this does without the animation library, which is a large part
 * of the app's code.
 */
export function EndlessMotion({ children }: { children: ReactNode }) {
  const [time] = useState(() => new Animated.Value(0));
  const [prefersStillness, setPrefersStillness] = useState(false);
  useEffect(() => {
    let isShown = true;
    void AccessibilityInfo.isReduceMotionEnabled().then((isEnabled) => {
      if (isShown) setPrefersStillness(isEnabled);
    });
    const loop = Animated.loop(
      Animated.timing(time, {
        toValue: 1,
        duration: 1000,
        easing: Easing.linear,
        useNativeDriver: true,
        // An endless one would hold up whatever waits for interactions to end.
        isInteraction: false,
      }),
    );
    loop.start();
    return () => {
      isShown = false;
      loop.stop();
    };
  }, [time]);

  const motion = prefersStillness
    ? { opacity: time.interpolate({ inputRange: [0, 0.5, 1], outputRange: [0.4, 1, 0.4] }) }
    : {
        transform: [
          { rotate: time.interpolate({ inputRange: [0, 1], outputRange: ['0deg', '360deg'] }) },
        ],
      };
  return <Animated.View style={motion}>{children}</Animated.View>;
}
