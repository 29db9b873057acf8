import { useEffect, useState } from 'react';
import type { LayoutChangeEvent } from 'react-native';
import type Animated from 'react-native-reanimated';
import {
  scrollTo,
  useAnimatedReaction,
  useAnimatedRef,
  useSharedValue,
} from 'react-native-reanimated';

/**
 * An empty band above the oldest message, as high as the list, into which nobody can scroll. It makes
 * the shortest conversation taller than the list, so that it scrolls, and moves with the keyboard,
 * like every other.
 */
export function useWorkaroundChatListSpacer() {
  const [height, setHeight] = useState(0);
  const [isReady, setIsReady] = useState(false);
  const spacerHeight = useSharedValue(0);
  const scrollOffset = useSharedValue(0);
  const scrollViewRef = useAnimatedRef<Animated.ScrollView>();

  useAnimatedReaction(
    () => scrollOffset.get() < spacerHeight.get(),
    (isInBand) => {
      if (isInBand) scrollTo(scrollViewRef, 0, spacerHeight.get(), false);
    },
  );

  // Only after the first scroll to the end, which may pass the band.
  useEffect(() => {
    if (isReady) spacerHeight.set(height);
  }, [height, isReady, spacerHeight]);

  return {
    height,
    scrollOffset,
    scrollViewRef,
    contentContainerStyle: height > 0 ? { paddingTop: height } : undefined,
    onLayout: ({ nativeEvent }: LayoutChangeEvent) => {
      if (nativeEvent.layout.height > 0) setHeight(nativeEvent.layout.height);
    },
    /** Call it when the list has reached its end, with its offset: the first scroll may have gone unheard. */
    onReady: (offset?: number) => {
      if (offset !== undefined) scrollOffset.set(offset);
      setIsReady(true);
    },
  };
}
