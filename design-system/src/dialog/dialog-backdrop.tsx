import { Pressable, useWindowDimensions, View, type PressableProps } from 'react-native';
import { StyleSheet } from 'react-native-unistyles';

import { useResponsiveLayout } from '../theme/use-responsive-layout';
import { useBackdropStackStore } from './backdrop-stack';

type DialogBackdropProps = PressableProps & {
  /** Dims the whole screen, whatever else is dimmed. */
  isBackdropFullscreen?: boolean;
};

/**
 * Dims what lies below a dialog. In the wide layout, over a modal that dims only its own box, it
 * dims that box alone. A press reaches it anywhere outside the card.
 */
export function DialogBackdrop({
  isBackdropFullscreen = false,
  ...pressProps
}: DialogBackdropProps) {
  const { isLandscapeLayout } = useResponsiveLayout();
  const { height } = useWindowDimensions();
  const isAlone = useBackdropStackStore((state) => state.backdropStackOrder.length === 0);
  const dimsOnlyModal = isLandscapeLayout && !isBackdropFullscreen && !isAlone;
  return (
    <View
      style={[styles.layer, !dimsOnlyModal && styles.dim]}
      aria-hidden
      importantForAccessibility="no-hide-descendants"
    >
      {dimsOnlyModal && <View style={[styles.dim, styles.modalBox(height)]} />}
      <Pressable {...pressProps} tabIndex={-1} focusable={false} style={styles.pressable} />
    </View>
  );
}

const styles = StyleSheet.create((theme) => ({
  layer: {
    position: 'absolute',
    inset: 0,
    alignItems: 'center',
    justifyContent: 'center',
  },
  dim: { backgroundColor: theme.colors.backdrop },
  modalBox: (screenHeight: number) => ({
    width: theme.modal.landscape.desktop.maxWidth,
    height: Math.min(theme.modal.landscape.desktop.maxHeight, screenHeight),
    borderRadius: theme.shape.corner.md,
  }),
  pressable: { position: 'absolute', inset: 0, cursor: 'auto' },
}));
