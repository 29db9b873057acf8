import { HeaderHeightContext } from 'expo-router/react-navigation';
import { use, useMemo, useState } from 'react';
import { type NativeScrollEvent, type NativeSyntheticEvent } from 'react-native';
import type Reanimated from 'react-native-reanimated';
import { useAnimatedReaction, useAnimatedRef, useScrollOffset } from 'react-native-reanimated';
import { useUnistyles } from 'react-native-unistyles';
import { scheduleOnRN } from 'react-native-worklets';
import { Animated } from '../animated';
import { isWeb } from '../platform-flags';
import { HeaderBackground } from './header-background';
import type { HeaderTitleSettings } from './header-settings';
import { HeaderTitle } from './header-title';
import { ScreenTitle } from './screen-title';
import { useLatestElement } from './use-latest-element';
import { useScreenOptions } from './use-screen-options';

/** The height of the current stack header, or 0 where there is none. */
export const useHeaderHeightSafe = () => use(HeaderHeightContext) ?? 0;

/** Installs the header's title and background, and returns the title for the top of the body. */
const useLinkedTitle = (settings: HeaderTitleSettings) => {
  // The larger animation library would first have to hand the fades' code to another thread.
  const [scrollOffset] = useState(() => new Animated.Value(0, { useNativeDriver: !isWeb }));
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

  const Title = useLatestElement(
    isHidden ? null : <ScreenTitle {...linked} invertOutputRange buffer={-5} />,
  );
  return { scrollOffset, Title };
};

/**
 * Links a scrolling body to its stack header: the title stands in the body, and moves into the
 * header as the body scrolls.
 */
export const useHeaderTitle = (settings: HeaderTitleSettings) => {
  const { scrollOffset, Title } = useLinkedTitle(settings);
  const scrollHandler = (event: NativeSyntheticEvent<NativeScrollEvent>) =>
    scrollOffset.setValue(event.nativeEvent.contentOffset.y);
  return { scrollOffset, scrollHandler, Title };
};

/** The same for a scroll view that takes the returned reference: it needs no scroll handler. */
export const useHeaderTitleV2 = (settings: HeaderTitleSettings) => {
  const { scrollOffset, Title } = useLinkedTitle(settings);
  const animatedScrollViewRef = useAnimatedRef<Reanimated.ScrollView>();
  const position = useScrollOffset(animatedScrollViewRef);
  const follow = (offset: number) => scrollOffset.setValue(offset);
  useAnimatedReaction(
    () => position.get(),
    (offset) => scheduleOnRN(follow, offset),
  );
  return { scrollOffset, animatedScrollViewRef, Title };
};
