import { useUnistyles } from 'react-native-unistyles';
import { Animated } from '../animated';
import { Text } from '../text';
import type { HeaderTitleProps } from './header-settings';
import { useGetOpacityStyle } from './use-get-opacity-style';

/** The title in a page's header. It fades in as the title in the page scrolls away. */
export const HeaderTitle = ({
  title,
  headerTitleTextProps,
  headerTitleContainerStyle,
  isLandscapeLayout = false,
  animateHeaderTitle = !isLandscapeLayout,
  ...fade
}: HeaderTitleProps) => {
  const isFading = animateHeaderTitle && fade.scrollOffset !== undefined;
  const { screen } = useUnistyles().rt;
  const opacityStyle = useGetOpacityStyle({ ...fade, animateOnScroll: isFading });
  if (!title) return null;

  return (
    // Hidden while it fades: then a screen reader finds the title in the page.
    <Animated.View
      aria-hidden={isFading}
      style={[
        {
          flexShrink: 1,
          justifyContent: 'center',
          // A long title would run into the control beside it, which the stack doesn't know.
          maxWidth: screen.width - 2 * CONTROL_WIDTH,
        },
        headerTitleContainerStyle,
        opacityStyle,
      ]}
    >
      <Text
        type="title-medium"
        // On a small phone many need two lines, for which the header has room.
        numberOfLines={2}
        isCentred
        allowFontScaling={false}
        role="heading"
        aria-level={1}
        {...headerTitleTextProps}
      >
        {title}
      </Text>
    </Animated.View>
  );
};

/** A control at the edge of the header, with room between it and the title. */
const CONTROL_WIDTH = 56;
