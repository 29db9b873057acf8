import { Extrapolation, interpolate, useAnimatedStyle } from 'react-native-reanimated';
import { useUnistyles } from 'react-native-unistyles';
import type { FadeSettings } from './header-settings';

/** An opacity that follows the scroll offset on the interface thread. */
export const useGetOpacityStyle = ({
  animateOnScroll = true,
  scrollOffset,
  headerSpacingTop,
  headerSize,
  buffer = 8,
  inputRange,
  invertOutputRange = false,
}: FadeSettings) => {
  const { spacing, typography } = useUnistyles().theme;
  const top = headerSpacingTop ?? spacing.xxs;
  const [start, end] = inputRange ?? [
    top + buffer,
    top + (headerSize ?? typography.headline.small.lineHeight),
  ];

  return useAnimatedStyle(() => {
    if (!scrollOffset || !animateOnScroll) return { opacity: 1 };
    const shown = interpolate(scrollOffset.value, [start, end], [0, 1], Extrapolation.CLAMP);
    return { opacity: invertOutputRange ? 1 - shown : shown };
  }, [scrollOffset, animateOnScroll, start, end, invertOutputRange]);
};
