import { View, type ColorValue, type ViewProps } from 'react-native';
// By name: the default would load the whole library together with this file.
import { Circle, Svg } from 'react-native-svg';
import { StyleSheet, useUnistyles } from 'react-native-unistyles';

import { EndlessMotion } from './endless-motion';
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
  radius = 24,
  strokeWidth = strokeOf(radius),
  indicatorColor,
  style,
  'aria-label': label,
  ...viewProps
}: RingProps) {
  const semantics = useProgressSemantics(label);
  return (
    <View {...semantics} {...viewProps} style={[styles.container, style]}>
      <EndlessMotion>
        {/* The first thing that the app draws: without the library for drawings, which is large. */}
        <View
          aria-hidden
          style={[
            styles.turningRing(radius, strokeWidth),
            indicatorColor !== undefined && { borderTopColor: indicatorColor },
          ]}
        />
      </EndlessMotion>
    </View>
  );
}

const strokeOf = (radius: number) => Math.max(2, Math.round(radius / 6));

/** A ring of the given outer radius, filled clockwise from the top. */
function Ring({
  fraction,
  radius = 24,
  strokeWidth = strokeOf(radius),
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

const styles = StyleSheet.create((theme) => ({
  container: { alignItems: 'center', justifyContent: 'center' },
  turningRing: (radius: number, borderWidth: number) => ({
    width: radius * 2,
    height: radius * 2,
    borderRadius: radius,
    borderWidth,
    borderColor: theme.colors.container,
    borderTopColor: theme.colors.primary,
  }),
}));
