import { useEffect, useState } from 'react';
import {
  AccessibilityInfo,
  Animated,
  Easing,
  View,
  type ColorValue,
  type ViewProps,
} from 'react-native';
import Svg, { Circle } from 'react-native-svg';
import { StyleSheet, useUnistyles } from 'react-native-unistyles';

import { isWeb } from '../platform-flags';
import { clampFraction, useProgressSemantics } from './progress-semantics';

type RingProps = ViewProps & {
  radius?: number;
  strokeWidth?: number;
  indicatorColor?: ColorValue;
};

export function DeterminateCircularProgress({
  progress,
  radius,
  strokeWidth,
  indicatorColor,
  style,
  'aria-label': label,
  ...viewProps
}: RingProps & { progress: number }) {
  const semantics = useProgressSemantics(label, progress);
  return (
    <View {...semantics} {...viewProps} style={[styles.container, style]}>
      <Ring
        fraction={clampFraction(progress)}
        radius={radius}
        strokeWidth={strokeWidth}
        indicatorColor={indicatorColor}
      />
    </View>
  );
}

export function IndeterminateCircularProgress({
  radius,
  strokeWidth,
  indicatorColor,
  style,
  'aria-label': label,
  ...viewProps
}: RingProps) {
  const semantics = useProgressSemantics(label);
  const motion = useEndlessMotion();
  return (
    <View {...semantics} {...viewProps} style={[styles.container, style]}>
      <Animated.View style={motion}>
        <Ring
          fraction={0.3}
          radius={radius}
          strokeWidth={strokeWidth}
          indicatorColor={indicatorColor}
        />
      </Animated.View>
    </View>
  );
}

/** A ring of the given outer radius, filled clockwise from the top. */
function Ring({
  fraction,
  radius = 24,
  strokeWidth = Math.max(2, Math.round(radius / 6)),
  indicatorColor,
}: {
  fraction: number;
  radius?: number;
  strokeWidth?: number;
  indicatorColor?: ColorValue;
}) {
  const { theme } = useUnistyles();
  const lineRadius = radius - strokeWidth / 2;
  const length = 2 * Math.PI * lineRadius;
  const line = { cx: radius, cy: radius, r: lineRadius, strokeWidth, fill: 'none' };
  return (
    <Svg width={radius * 2} height={radius * 2} aria-hidden>
      <Circle {...line} stroke={theme.colors.container} />
      {fraction > 0 && (
        <Circle
          {...line}
          stroke={indicatorColor ?? theme.colors.primary}
          strokeLinecap="round"
          strokeDasharray={[length * fraction, length]}
          transform={`rotate(-90 ${radius} ${radius})`}
        />
      )}
    </Svg>
  );
}

/**
 * Turns, or fades in and out for residents who want less motion. This ring is the first thing that the
 * app draws, so it does without the animation library, which is a large part of the app's code.
 */
function useEndlessMotion() {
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
        useNativeDriver: !isWeb,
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
  return prefersStillness
    ? { opacity: time.interpolate({ inputRange: [0, 0.5, 1], outputRange: [0.4, 1, 0.4] }) }
    : {
        transform: [
          { rotate: time.interpolate({ inputRange: [0, 1], outputRange: ['0deg', '360deg'] }) },
        ],
      };
}

const styles = StyleSheet.create({
  container: { alignItems: 'center', justifyContent: 'center' },
});
