import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { ScrollView, useWindowDimensions, View } from 'react-native';
import { GestureDetector, usePanGesture } from 'react-native-gesture-handler';
import Animated, {
  SlideInDown,
  SlideOutDown,
  useAnimatedStyle,
  useSharedValue,
  withTiming,
} from 'react-native-reanimated';
import { StyleSheet } from 'react-native-unistyles';
import { scheduleOnRN } from 'react-native-worklets';
import { PressableSurface } from 'design-system';
import { useStores } from '../store/root-store';
import { DownloadProgress } from './download-progress';
import type { FileDownloadState } from './file-downloads';

/** This much stays in sight when the sheet is lowered. */
const HANDLE_HEIGHT = 32;
/** Letting go moves the sheet on past this speed. */
const SNAP_VELOCITY = 500;

/**
 * Lists the downloads below the portal's page, all of which stays in reach. The resident can lower the sheet
 * to see more of the page; it goes with the last download.
 */
export function DownloadProgressSheet() {
  const downloads = useStores((stores) => stores.downloads);
  return (
    downloads.length > 0 && (
      <Animated.View
        entering={SlideInDown.duration(240)}
        exiting={SlideOutDown.duration(180)}
        style={styles.place}
      >
        <Sheet downloads={downloads} />
      </Animated.View>
    )
  );
}

function Sheet({ downloads }: { downloads: readonly FileDownloadState[] }) {
  const { t } = useTranslation('residesk', { keyPrefix: 'fileTransfer.downloader' });
  const { height: windowHeight } = useWindowDimensions();
  const { isLowered, lower, drag, slide, onLayout } = useLowering();
  return (
    <Animated.View
      role="region"
      aria-label={t('title')}
      testID="download-progress"
      onLayout={onLayout}
      style={[styles.sheet, slide]}
    >
      <GestureDetector gesture={drag}>
        <View collapsable={false}>
          <PressableSurface
            aria-label={t('title')}
            aria-expanded={!isLowered}
            onPress={() => lower(!isLowered)}
            style={styles.handle}
          >
            <View style={styles.bar} />
          </PressableSurface>
        </View>
      </GestureDetector>
      <ScrollView bounces={false} style={{ maxHeight: windowHeight / 3 }}>
        <DownloadProgress downloads={downloads} />
      </ScrollView>
    </Animated.View>
  );
}

function useLowering() {
  const [isLowered, setIsLowered] = useState(false);
  const height = useSharedValue(0);
  const lowered = useSharedValue(0);

  const lower = (isWished: boolean) => {
    setIsLowered(isWished);
    lowered.set(withTiming(isWished ? 1 : 0, { duration: 240 }));
  };
  const drag = usePanGesture({
    onUpdate: ({ changeY }) => {
      'worklet';
      const part = lowered.get() + changeY / Math.max(height.get(), 1);
      lowered.set(Math.min(Math.max(part, 0), 1));
    },
    onDeactivate: ({ velocityY }) => {
      'worklet';
      const isFast = Math.abs(velocityY) > SNAP_VELOCITY;
      scheduleOnRN(lower, isFast ? velocityY > 0 : lowered.get() > 0.5);
    },
  });
  const slide = useAnimatedStyle(() => ({
    marginBottom: -lowered.get() * Math.max(height.get() - HANDLE_HEIGHT, 0),
  }));
  return {
    isLowered,
    lower,
    drag,
    slide,
    onLayout: ({ nativeEvent }: { nativeEvent: { layout: { height: number } } }) =>
      height.set(nativeEvent.layout.height),
  };
}

const styles = StyleSheet.create((theme) => ({
  place: {
    alignSelf: 'center',
    width: '100%',
    maxWidth: theme.modal.landscape.desktop.maxWidth,
    overflow: 'hidden',
  },
  sheet: {
    borderTopWidth: 1,
    borderColor: theme.colors.outlineVariant,
    backgroundColor: theme.colors.containerLowest,
  },
  handle: {
    alignItems: 'center',
    justifyContent: 'center',
    height: HANDLE_HEIGHT,
    outlineOffset: -4,
  },
  bar: {
    width: 32,
    height: 4,
    borderRadius: theme.shape.corner.full,
    backgroundColor: theme.colors.outline,
  },
}));
