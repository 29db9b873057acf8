import { View, type ViewProps } from 'react-native';
import Animated, { useReducedMotion } from 'react-native-reanimated';
import { StyleSheet } from 'react-native-unistyles';

import { clampFraction, useProgressSemantics } from './progress-semantics';

export function DeterminateLinearProgress({
  progress,
  style,
  'aria-label': label,
  ...viewProps
}: ViewProps & { progress: number }) {
  const semantics = useProgressSemantics(label, progress);
  return (
    <View {...semantics} {...viewProps} style={[styles.track, style]}>
      <Animated.View
        style={[styles.bar, fillTransition, { width: `${clampFraction(progress) * 100}%` }]}
      />
    </View>
  );
}

export function IndeterminateLinearProgress({
  style,
  'aria-label': label,
  ...viewProps
}: ViewProps) {
  const semantics = useProgressSemantics(label);
  const prefersStillness = useReducedMotion();
  return (
    <View {...semantics} {...viewProps} style={[styles.track, style]}>
      <Animated.View
        style={[styles.bar, prefersStillness ? [styles.wholeBar, breathe] : [styles.runner, run]]}
      />
    </View>
  );
}

const fillTransition = {
  transitionProperty: 'width',
  transitionDuration: 200,
  transitionTimingFunction: 'ease-out',
} as const;

const run = {
  animationName: {
    from: { transform: [{ translateX: '-100%' }] },
    to: { transform: [{ translateX: '250%' }] },
  },
  animationDuration: 1400,
  animationIterationCount: 'infinite',
  animationTimingFunction: 'ease-in-out',
} as const;

const breathe = {
  animationName: { from: { opacity: 0.4 }, to: { opacity: 1 } },
  animationDuration: 1400,
  animationDirection: 'alternate',
  animationIterationCount: 'infinite',
  animationTimingFunction: 'ease-in-out',
} as const;

const styles = StyleSheet.create((theme) => ({
  track: {
    alignSelf: 'stretch',
    height: theme.spacing.xxs,
    borderRadius: theme.shape.corner.full,
    backgroundColor: theme.colors.container,
    overflow: 'hidden',
  },
  bar: {
    height: '100%',
    borderRadius: theme.shape.corner.full,
    backgroundColor: theme.colors.primary,
  },
  runner: { width: '40%' },
  wholeBar: { width: '100%' },
}));
