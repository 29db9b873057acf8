import type { Animated, ColorValue, StyleProp, ViewStyle } from 'react-native';
import type { TextProps } from '../text';

/** How an opacity follows the page's scroll offset. */
export type FadeSettings = {
  /** Off: always fully shown. */
  animateOnScroll?: boolean;
  transparent?: boolean;
  headerHeight?: number;
  scrollOffset?: Animated.Value;
  headerSpacingTop?: number;
  headerSize?: number;
  buffer?: number;
  /** The offsets between which it fades. */
  inputRange?: [number, number];
  /** Fades out instead of in. */
  invertOutputRange?: boolean;
};

export type HeaderBackgroundSettings = FadeSettings & {
  isLandscapeLayout?: boolean;
  animateHeaderBackground?: boolean;
  headerBackgroundStyle?: StyleProp<ViewStyle>;
  /** Seen under the header while its own background is faded out. */
  contentBackgroundColor?: ColorValue;
  headerBackgroundColor?: ColorValue;
};

export type HeaderTitleProps = FadeSettings & {
  title: string;
  headerTitleTextProps?: Omit<TextProps, 'children'>;
  headerTitleContainerStyle?: StyleProp<ViewStyle>;
  isLandscapeLayout?: boolean;
  /** On unless false: fades in as the inline title scrolls away. */
  animateHeaderTitle?: boolean;
};

/** What a page says about its title and how its header follows the scrolling. */
export type HeaderTitleSettings = HeaderTitleProps &
  HeaderBackgroundSettings & {
    /** The title in the header, where it differs from the one in the page. */
    headerTitle?: string;
    /** No inline title; in the narrow layout also nothing installed in the header. */
    hideTitle?: boolean;
  };
