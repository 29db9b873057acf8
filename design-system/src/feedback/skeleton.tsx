import type { ReactNode } from 'react';
import { useTranslation } from 'react-i18next';
import { View, type ViewProps } from 'react-native';
import Animated, { useReducedMotion } from 'react-native-reanimated';
import { StyleSheet } from 'react-native-unistyles';

import { getFontScaling } from '../theme/get-font-scaling';
import { typeStyle } from '../theme/typography';

type LoadingProps = {
  /** Given: true shows the placeholder, false shows exactly the children. */
  isLoading?: boolean;
  children?: ReactNode;
  style?: ViewProps['style'];
  testID?: string;
};

type SkeletonProps = LoadingProps & { variant?: 'rounded' | 'rectangle' | 'circle' };

/** A block where content will stand. Its size comes from `style`. */
export function Skeleton({
  variant = 'rounded',
  isLoading = true,
  children,
  style,
  testID,
}: SkeletonProps) {
  styles.useVariants({ variant });
  const semantics = useLoadingSemantics();
  const pulse = usePulse();
  if (!isLoading) return children;
  return <Animated.View {...semantics} testID={testID} style={[styles.block, pulse, style]} />;
}

type SkeletonTextProps = LoadingProps & {
  lines?: number;
  type?: 'body' | 'title' | 'headline' | 'display';
  size?: 'small' | 'medium' | 'large';
  maxFontSizeMultiplier?: number;
};

/** Lines where text will stand, as high as that text will be. */
export function SkeletonText({
  lines = 1,
  type = 'body',
  size = 'medium',
  isLoading = true,
  maxFontSizeMultiplier,
  children,
  style,
  testID,
}: SkeletonTextProps) {
  const semantics = useLoadingSemantics();
  const pulse = usePulse();
  if (!isLoading) return children;

  const { fontSize, lineHeight } = typeStyle(`${type}-${size}`);
  const scale = getFontScaling(maxFontSizeMultiplier);
  return (
    <View {...semantics} testID={testID} style={[styles.text, style]}>
      {Array.from({ length: lines }, (_, line) => (
        <Animated.View
          key={line}
          style={[
            styles.line,
            pulse,
            { height: fontSize * scale, marginVertical: ((lineHeight - fontSize) * scale) / 2 },
            lines > 1 && line === lines - 1 && styles.lastLine,
          ]}
        />
      ))}
    </View>
  );
}

function useLoadingSemantics(): ViewProps {
  const { t } = useTranslation('designSystem');
  return {
    accessible: true,
    role: 'progressbar',
    'aria-busy': true,
    'aria-label': t('skeleton.defaultAriaLabel'),
  };
}

function usePulse() {
  return useReducedMotion() ? undefined : pulse;
}

const pulse = {
  animationName: { from: { opacity: 0.8 }, to: { opacity: 0.4 } },
  animationDuration: 900,
  animationDirection: 'alternate',
  animationIterationCount: 'infinite',
  animationTimingFunction: 'ease-in-out',
} as const;

const styles = StyleSheet.create((theme) => ({
  block: {
    backgroundColor: theme.colors.container,
    opacity: 0.6,
    variants: {
      variant: {
        rounded: { borderRadius: theme.shape.corner.sm },
        rectangle: { borderRadius: theme.shape.corner.none },
        circle: { borderRadius: theme.shape.corner.full },
      },
    },
  },
  text: { alignSelf: 'stretch' },
  line: {
    backgroundColor: theme.colors.container,
    opacity: 0.6,
    borderRadius: theme.shape.corner.xs,
  },
  lastLine: { width: '70%' },
}));
