import { Animated } from '../animated';
import { Text } from '../text';
import type { FadeSettings } from './header-settings';
import { useGetOpacityStyle } from './use-get-opacity-style';

/** The title at the top of a page's content. */
export const ScreenTitle = ({ title, ...fade }: FadeSettings & { title: string }) => (
  <Animated.View style={useGetOpacityStyle(fade)}>
    <Text type="headline-small" role="heading" aria-level={1}>
      {title}
    </Text>
  </Animated.View>
);
