import { useAnimatedStyle } from 'react-native-reanimated';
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
    // The library's own function would have to be handed to the interface thread before a page shows.
    const shown = Math.min(Math.max((scrollOffset.value - start) / (end - start), 0), 1);
    return { opacity: invertOutputRange ? 1 - shown : shown };
  }, [scrollOffset, animateOnScroll, start, end, invertOutputRange]);
};
