import { useEffect, useRef } from 'react';
import { useWindowDimensions } from 'react-native';
import Animated, {
  useAnimatedStyle,
  useSharedValue,
  withSequence,
  withTiming,
} from 'react-native-reanimated';
import { StyleSheet } from 'react-native-unistyles';

/** From here on a page can be used. */
export const interactiveProgress = 0.6;

const duration = 500;

/** A thin line that grows while the portal's next page loads, and runs out once that can be used. */
export function ProgressBar({ navProgress }: { navProgress: number }) {
  const { width } = useWindowDimensions();
  const fill = useSharedValue(0);
  const last = useRef(0);

  useEffect(() => {
    const before = last.current;
    if (navProgress === 0 || navProgress === before) return;
    last.current = navProgress;
    if (navProgress <= interactiveProgress) {
      fill.set(withTiming(navProgress, { duration }));
    } else if (before < interactiveProgress) {
      fill.set(withSequence(withTiming(1, { duration }), withTiming(0, { duration: 0 })));
    }
  }, [navProgress, fill]);

  const slide = useAnimatedStyle(() => ({
    transform: [{ translateX: (fill.get() - 1) * width }],
  }));
  return <Animated.View style={[styles.bar, { width }, slide]} />;
}

const styles = StyleSheet.create((theme, runtime) => ({
  bar: {
    position: 'absolute',
    top: 0,
    left: -runtime.insets.left,
    height: 3,
    pointerEvents: 'none',
    backgroundColor: theme.colors.primary,
  },
}));
