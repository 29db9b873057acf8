import { HeaderHeightContext } from 'expo-router/react-navigation';
import { use, useMemo, type ReactNode } from 'react';
import type { NativeScrollEvent, NativeSyntheticEvent } from 'react-native';
import type Animated from 'react-native-reanimated';
import {
  useAnimatedRef,
  useScrollOffset,
  useSharedValue,
  type SharedValue,
} from 'react-native-reanimated';
import { useUnistyles } from 'react-native-unistyles';
import { HeaderBackground } from './header-background';
import type { HeaderTitleSettings } from './header-settings';
import { HeaderTitle } from './header-title';
import { ScreenTitle } from './screen-title';
import { useLatestElement } from './use-latest-element';
import { useScreenOptions } from './use-screen-options';

/** The height of the current stack header, or 0 where there is none. */
export const useHeaderHeightSafe = () => use(HeaderHeightContext) ?? 0;

/** Installs the header's title and background, and returns the title for the top of the body. */
const useLinkedTitle = (
  settings: HeaderTitleSettings,
  scrollOffset: SharedValue<number>,
): (() => ReactNode) => {
  const { colors } = useUnistyles().theme;
  const headerHeight = useHeaderHeightSafe();
  const { isLandscapeLayout = false, transparent = false, headerBackgroundColor } = settings;
  const isHidden = settings.hideTitle ?? isLandscapeLayout;
  const isBackgroundAnimated = settings.animateHeaderBackground ?? !isLandscapeLayout;
  const isInstalled = !isHidden || isLandscapeLayout;

  const linked = { ...settings, scrollOffset, headerHeight };
  const headerTitle = useLatestElement(
    <HeaderTitle {...linked} title={settings.headerTitle ?? settings.title} />,
  );
  const headerBackground = useLatestElement(<HeaderBackground {...linked} />);
  const hasBackground = isInstalled && isBackgroundAnimated && !transparent;
  const solidColor = headerBackgroundColor ?? colors.surface;

  useScreenOptions(
    'body',
    useMemo(
      () => ({
        ...(isInstalled && { headerTitle }),
        ...(hasBackground && { headerBackground, headerStyle: { backgroundColor: 'transparent' } }),
        ...(isInstalled &&
          !isBackgroundAnimated && { headerStyle: { backgroundColor: solidColor } }),
      }),
      [isInstalled, isBackgroundAnimated, hasBackground, solidColor, headerTitle, headerBackground],
    ),
  );

  return useLatestElement(
    isHidden ? null : <ScreenTitle {...linked} invertOutputRange buffer={-5} />,
  );
};

/**
 * Links a scrolling body to its stack header: the title stands in the body, and moves into the
 * header as the body scrolls.
 */
export const useHeaderTitle = (settings: HeaderTitleSettings) => {
  const scrollOffset = useSharedValue(0);
  const Title = useLinkedTitle(settings, scrollOffset);
  const scrollHandler = (event: NativeSyntheticEvent<NativeScrollEvent>) =>
    scrollOffset.set(event.nativeEvent.contentOffset.y);
  return { scrollOffset, scrollHandler, Title };
};

/** The same for a scroll view that takes the returned reference: it needs no scroll handler. */
export const useHeaderTitleV2 = (settings: HeaderTitleSettings) => {
  const animatedScrollViewRef = useAnimatedRef<Animated.ScrollView>();
  const scrollOffset = useScrollOffset(animatedScrollViewRef);
  const Title = useLinkedTitle(settings, scrollOffset);
  return { scrollOffset, animatedScrollViewRef, Title };
};
