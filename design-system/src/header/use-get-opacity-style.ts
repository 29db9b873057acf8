import { useUnistyles } from 'react-native-unistyles';
import type { FadeSettings } from './header-settings';

/** An opacity that follows the scroll offset: nothing is drawn again while the page scrolls. */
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
  const range = inputRange ?? [
    top + buffer,
    top + (headerSize ?? typography.headline.small.lineHeight),
  ];
  if (!scrollOffset || !animateOnScroll) return { opacity: 1 };
  const outputRange = invertOutputRange ? [1, 0] : [0, 1];
  return {
    opacity: scrollOffset.interpolate({ inputRange: range, outputRange, extrapolate: 'clamp' }),
  };
};
