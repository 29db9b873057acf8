import { PortalHost } from '@gorhom/portal';
import { useEffect, useRef, type ReactNode } from 'react';
import { useTranslation } from 'react-i18next';
import {
  ScrollView,
  useWindowDimensions,
  View,
  type ScrollViewInstance,
  type StyleProp,
  type ViewStyle,
} from 'react-native';
import { GestureDetector, usePanGesture } from 'react-native-gesture-handler';
import Animated, { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { StyleSheet } from 'react-native-unistyles';
import { scheduleOnRN } from 'react-native-worklets';
import { DialogBackdrop } from '../dialog/dialog-backdrop';
import { LastShown } from '../dialog/last-shown';
import { useFade } from '../dialog/use-fade';
import { useDialogSnackbarHost } from '../feedback/snackbar-hosts';
import { ModalWindow } from '../modal-window';
import { PressableSurface } from '../press/pressable-surface';
import { ScrollAreaContext } from '../reveal/scroll-area';
import { useOpenSheet } from './open-sheet-context';
import { SHEET_EXIT_MS } from './sheet-manager';

const ENTER_MS = 240;
/** Letting go closes past this speed, or past this part of the sheet's height. */
const DISMISS_VELOCITY = 500;
const DISMISS_PART = 0.3;

export type ActionSheetProps = {
  /** What the sheet is for, as a screen reader says it. */
  'aria-label': string;
  /** Off: the resident can't close it, as while something is being sent. */
  closable?: boolean;
  /** Called when the resident closes the sheet by its frame, not when the app does. */
  onDismiss?: () => void;
  /** Stays above the scrolling content. */
  header?: ReactNode;
  /** Stays below the scrolling content: a `ButtonFooter`. */
  footer?: ReactNode;
  /** Fills nearly the whole screen, however little it holds. */
  isTall?: boolean;
  contentContainerStyle?: StyleProp<ViewStyle>;
  testID?: string;
  children?: ReactNode;
};

/**
 * The frame of every bottom sheet. It closes by its handle, a drag, a press beside it or the back key;
 * what doesn't fit scrolls, and the keyboard moves it up.
 */
export function ActionSheet({
  'aria-label': label,
  closable = true,
  onDismiss,
  header,
  footer,
  isTall = false,
  contentContainerStyle,
  testID,
  children,
}: ActionSheetProps) {
  const { isOpen, dismiss: close } = useOpenSheet();
  const dismiss = () => {
    onDismiss?.();
    close();
  };
  const body = useRef<ScrollViewInstance>(null);
  const snackbarHost = useDialogSnackbarHost(isOpen);
  const fade = useFade(isOpen);
  const { drag, slide, onLayout } = useSlide(isOpen, dismiss);
  const { top } = useSafeAreaInsets();

  return (
    <ModalWindow
      isDismissable={closable && isOpen}
      isInert={!isOpen}
      onDismiss={closable ? dismiss : undefined}
      avoidKeyboard
      aria-label={label}
      testID={testID}
    >
      <LastShown isShown={isOpen}>
        <View style={styles.layer}>
          <Animated.View style={[styles.backdrop, fade]}>
            <DialogBackdrop isBackdropFullscreen disabled={!closable} onPress={dismiss} />
          </Animated.View>
          <Animated.View
            onLayout={onLayout}
            style={[styles.place(top), isTall && styles.tallPlace(top), slide]}
          >
            <View style={[styles.sheet, isTall && styles.tall]}>
              {closable ? (
                <GestureDetector gesture={drag}>
                  <Handle onPress={dismiss} />
                </GestureDetector>
              ) : (
                <View style={styles.noHandle} />
              )}
              {header}
              <ScrollAreaContext value={body}>
                <ScrollView
                  ref={body}
                  keyboardShouldPersistTaps="handled"
                  style={[styles.body, isTall && styles.tall]}
                  contentContainerStyle={[
                    styles.content,
                    !footer && styles.aboveEdge,
                    contentContainerStyle,
                  ]}
                >
                  {children}
                </ScrollView>
              </ScrollAreaContext>
              {footer}
            </View>
          </Animated.View>
          <PortalHost name={snackbarHost} />
        </View>
      </LastShown>
    </ModalWindow>
  );
}

function Handle({ onPress }: { onPress: () => void }) {
  const { t } = useTranslation('designSystem', { keyPrefix: 'actionSheet' });
  return (
    <View collapsable={false}>
      <PressableSurface aria-label={t('dismiss')} onPress={onPress} style={styles.handle}>
        <View style={styles.bar} />
      </PressableSurface>
    </View>
  );
}

/** Moves the sheet in from the edge and back, and along with a finger. */
function useSlide(isOpen: boolean, dismiss: () => void) {
  const { height: windowHeight } = useWindowDimensions();
  const height = useSharedValue(windowHeight);
  const hidden = useSharedValue(1);
  const dragged = useSharedValue(0);

  useEffect(() => {
    hidden.set(withTiming(isOpen ? 0 : 1, { duration: isOpen ? ENTER_MS : SHEET_EXIT_MS }));
  }, [hidden, isOpen]);

  const drag = usePanGesture({
    onUpdate: ({ translationY }) => {
      'worklet';
      dragged.set(Math.max(translationY, 0));
    },
    onDeactivate: ({ translationY, velocityY, canceled }) => {
      'worklet';
      const isFar = translationY > height.get() * DISMISS_PART || velocityY > DISMISS_VELOCITY;
      if (!canceled && isFar) scheduleOnRN(dismiss);
      else dragged.set(withTiming(0));
    },
  });
  const slide = useAnimatedStyle(() => ({
    transform: [{ translateY: hidden.get() * height.get() + dragged.get() }],
  }));
  return {
    drag,
    slide,
    onLayout: ({ nativeEvent }: { nativeEvent: { layout: { height: number } } }) =>
      height.set(nativeEvent.layout.height),
  };
}

const styles = StyleSheet.create((theme, runtime) => ({
  layer: { flex: 1, alignItems: 'center', justifyContent: 'flex-end' },
  backdrop: { position: 'absolute', inset: 0 },
  // Part of the screen below stays in sight.
  place: (topInset: number) => ({
    flexShrink: 1,
    width: '100%',
    maxWidth: theme.modal.landscape.desktop.maxWidth,
    marginTop: topInset + theme.spacing.xxl,
  }),
  tallPlace: (topInset: number) => ({ flexGrow: 1, marginTop: topInset + theme.spacing.xs }),
  tall: { flexGrow: 1 },
  sheet: {
    flexShrink: 1,
    overflow: 'hidden',
    borderTopLeftRadius: theme.shape.corner.xl,
    borderTopRightRadius: theme.shape.corner.xl,
    backgroundColor: theme.colors.containerLowest,
  },
  handle: { alignItems: 'center', justifyContent: 'center', height: 40, outlineOffset: -4 },
  bar: {
    width: 32,
    height: 4,
    borderRadius: theme.shape.corner.full,
    backgroundColor: theme.colors.outline,
  },
  noHandle: { height: theme.spacing.md },
  body: { flexGrow: 0, flexShrink: 1 },
  // Leaves room for the label of a first field, which reaches over its edge.
  content: { gap: theme.spacing.md, padding: theme.spacing.md, paddingTop: theme.spacing.xs },
  aboveEdge: { paddingBottom: runtime.insets.bottom + theme.spacing.md },
}));
