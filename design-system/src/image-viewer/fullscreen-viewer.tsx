import { Image } from 'expo-image';
import { useTranslation } from 'react-i18next';
import { Modal, StatusBar, useWindowDimensions } from 'react-native';
import {
  GestureDetector,
  GestureHandlerRootView,
  usePanGesture,
} from 'react-native-gesture-handler';
import Animated, { useAnimatedStyle, useSharedValue, withSpring } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { StyleSheet } from 'react-native-unistyles';
import { scheduleOnRN } from 'react-native-worklets';
import { IconButton } from '../buttons/icon-button';
import { isWeb } from '../platform-flags';
import { TapGuard, useTapGuard } from '../press/tap-guard';
import { darkTheme } from '../theme/themes';
import { isDismissed, opacityAt } from './drag-to-dismiss';

type FullscreenViewerProps = {
  /** A file on the phone or an address. */
  uri: string;
  visible: boolean;
  /** Called for every wish to close. The caller removes the viewer: each opening has its own. */
  onClose: () => void;
  /** What the picture shows. */
  accessibilityLabel: string;
};

/** One picture over the whole screen, closed by its button, the back key or a drag downwards. */
export function FullscreenViewer({
  uri,
  visible,
  onClose,
  accessibilityLabel,
}: FullscreenViewerProps) {
  const { t } = useTranslation('designSystem', { keyPrefix: 'fullscreenViewer' });
  const { width, height } = useWindowDimensions();
  const insets = useSafeAreaInsets();
  useTapGuard(visible);

  const offset = useSharedValue(0);
  const opacity = useSharedValue(1);
  const drag = usePanGesture({
    onUpdate: ({ translationY }) => {
      'worklet';
      if (translationY < 0) return;
      offset.set(translationY);
      opacity.set(opacityAt(translationY));
    },
    onDeactivate: ({ translationY, velocityY, canceled }) => {
      'worklet';
      if (!canceled && isDismissed(translationY, velocityY)) {
        scheduleOnRN(onClose);
      } else {
        offset.set(withSpring(0));
        opacity.set(withSpring(1));
      }
    },
  });
  const contentStyle = useAnimatedStyle(() => ({ opacity: opacity.get() }));
  const imageStyle = useAnimatedStyle(() => ({ transform: [{ translateY: offset.get() }] }));

  return (
    <Modal
      aria-label={t('defaultAriaLabel')}
      visible={visible}
      transparent
      statusBarTranslucent
      navigationBarTranslucent
      animationType="fade"
      onRequestClose={onClose}
    >
      <StatusBar barStyle="light-content" />
      <GestureHandlerRootView
        // A phone doesn't read out the window's name, so its content has it too.
        accessibilityLabel={isWeb ? undefined : t('defaultAriaLabel')}
        style={styles.window}
      >
        <TapGuard>
          <Animated.View style={[styles.content, contentStyle]}>
            <IconButton
              icon="close"
              type="standard-inverse"
              aria-label={t('close')}
              trackingId="fullscreen-viewer-close"
              onPress={onClose}
              style={styles.closeButton(insets.top)}
            />
            <GestureDetector gesture={drag}>
              <Animated.View style={imageStyle}>
                <Image
                  source={uri}
                  contentFit="contain"
                  // In a browser a picture would be dragged out of the page.
                  draggable={false}
                  accessible
                  accessibilityLabel={accessibilityLabel}
                  style={{ width, height }}
                />
              </Animated.View>
            </GestureDetector>
          </Animated.View>
        </TapGuard>
      </GestureHandlerRootView>
    </Modal>
  );
}

const styles = StyleSheet.create((theme) => ({
  window: { flex: 1 },
  content: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    // Pictures are looked at in the dark, whatever the theme.
    backgroundColor: darkTheme.colors.scrim,
  },
  closeButton: (topInset: number) => ({
    position: 'absolute',
    zIndex: 1,
    top: topInset + theme.spacing.sm,
    left: theme.spacing.sm,
  }),
}));
