import type { ReactNode, RefObject } from 'react';
import { Modal, type HostInstance } from 'react-native';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import { KeyboardAvoidingView } from 'react-native-keyboard-controller';
import { StyleSheet } from 'react-native-unistyles';
import { useIsScreenInFront } from './navigation/use-is-screen-in-front';
import { TapGuard, useTapGuard } from './press/tap-guard';

export type ModalWindowProps = {
  isDismissable: boolean;
  onDismiss?: () => void;
  /** Takes no press and no key: it is on its way out. */
  isInert?: boolean;
  avoidKeyboard?: boolean;
  /** Has the keyboard's focus when the window opens, in a browser. */
  initialFocus?: RefObject<HostInstance | null>;
  'aria-label'?: string;
  'aria-labelledby'?: string;
  testID?: string;
  children: ReactNode;
};

/**
 * A window above the app while it is rendered, with nothing in it but its children. When another screen
 * comes in front, as by a link, it waits for the resident to be back.
 */
export function ModalWindow({
  isDismissable,
  onDismiss,
  isInert = false,
  avoidKeyboard = false,
  'aria-label': label,
  'aria-labelledby': labelId,
  testID,
  children,
}: ModalWindowProps) {
  const isInFront = useIsScreenInFront();
  useTapGuard(isInFront && !isInert);
  return (
    <Modal
      visible={isInFront}
      transparent
      statusBarTranslucent
      navigationBarTranslucent
      animationType="none"
      // The back key.
      onRequestClose={() => {
        if (isDismissable) onDismiss?.();
      }}
    >
      <GestureHandlerRootView style={styles.window}>
        <KeyboardAvoidingView
          behavior="padding"
          enabled={avoidKeyboard}
          style={styles.window}
          testID={testID}
        >
          <TapGuard
            pointerEvents={isInert ? 'none' : 'auto'}
            role="dialog"
            aria-modal
            aria-label={label}
            aria-labelledby={labelId}
            onAccessibilityEscape={onDismiss}
          >
            {children}
          </TapGuard>
        </KeyboardAvoidingView>
      </GestureHandlerRootView>
    </Modal>
  );
}

const styles = StyleSheet.create({ window: { flex: 1 } });
