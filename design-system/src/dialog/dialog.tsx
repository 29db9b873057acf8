import { PortalHost } from '@gorhom/portal';
import { useId, useImperativeHandle, useRef, type ReactNode, type Ref } from 'react';
import { View, type HostInstance, type ScrollViewProps, type ViewProps } from 'react-native';
import Animated from 'react-native-reanimated';
import { StyleSheet } from 'react-native-unistyles';

import { useDialogSnackbarHost } from '../feedback/snackbar-hosts';
import type { IconName } from '../icon';
import { isWeb } from '../platform-flags';
import { DialogBackdrop } from './dialog-backdrop';
import {
  DialogActions,
  DialogBody,
  DialogContent,
  DialogDescription,
  DialogHeader,
  type DialogAction,
  type DialogActionsProps,
} from './dialog-card';
import { ModalWindow } from '../modal-window';
import { LastShown } from './last-shown';
import { useFade, useIsInSight } from './use-fade';

type DialogHandle = { readonly isVisible: boolean };

export type DialogProps = ViewProps & {
  ref?: Ref<DialogHandle>;
  visible?: boolean;
  /** Every request to close ends here; the owner clears `visible`. */
  onDismiss?: () => void;
  /** A press outside the card and the back key ask to close. */
  dismissable?: boolean;
  /** Without effect: the back key follows `dismissable`. */
  dismissableBackButton?: boolean;
  headerTitle?: string;
  headerIcon?: IconName;
  description?: string;
  actions?: DialogAction[];
  ActionRenderComponent?: DialogActionsProps['ActionRenderComponent'];
  /** The actions take no keyboard focus and offer no first one. */
  manualFocus?: boolean;
  avoidKeyboard?: boolean;
  isBackdropFullscreen?: boolean;
  scrollProps?: ScrollViewProps;
  children?: ReactNode;
};

/**
 * A card over the dimmed app, in a window of its own. It never hides itself: it asks its owner to,
 * through `onDismiss`.
 */
export function Dialog({ ref, visible = false, ...props }: DialogProps) {
  useImperativeHandle(ref, () => ({ isVisible: visible }), [visible]);
  const isInSight = useIsInSight(visible);
  return isInSight ? <DialogWindow {...props} isOpen={visible} /> : null;
}

function DialogWindow({
  isOpen,
  onDismiss,
  dismissable = false,
  dismissableBackButton: _dismissableBackButton,
  avoidKeyboard,
  isBackdropFullscreen,
  headerTitle,
  headerIcon,
  description,
  actions,
  ActionRenderComponent,
  manualFocus,
  scrollProps,
  testID,
  children,
  'aria-label': label,
  ...contentProps
}: Omit<DialogProps, 'ref' | 'visible'> & { isOpen: boolean }) {
  const fade = useFade(isOpen);
  const snackbarHost = useDialogSnackbarHost(isOpen);
  const initialFocus = useRef<HostInstance>(null);
  const bodyId = useId();
  const idOf = (part: string) => testID && `${testID}-${part}`;

  return (
    <ModalWindow
      isDismissable={dismissable && isOpen}
      isInert={!isOpen}
      onDismiss={onDismiss}
      avoidKeyboard={avoidKeyboard}
      initialFocus={initialFocus}
      aria-label={label ?? (headerTitle || undefined)}
      aria-labelledby={label || headerTitle ? undefined : bodyId}
      testID={testID}
    >
      <LastShown isShown={isOpen}>
        <View style={styles.layer}>
          <Animated.View style={[styles.backdrop, fade]}>
            <DialogBackdrop
              isBackdropFullscreen={isBackdropFullscreen}
              disabled={!dismissable}
              pointerEvents={dismissable ? 'auto' : 'box-none'}
              onPress={onDismiss}
              testID={idOf('backdrop')}
            />
          </Animated.View>
          <DialogContent
            testID={idOf('content')}
            {...contentProps}
            style={[fade, contentProps.style]}
          >
            {!!headerTitle && <DialogHeader headerTitle={headerTitle} headerIcon={headerIcon} />}
            <DialogBody
              id={bodyId}
              testID={idOf('body')}
              {...scrollProps}
              style={[
                scrollProps?.style,
                actions && (description ? styles.descriptionAboveActions : styles.bodyAboveActions),
              ]}
            >
              {!!description && (
                <DialogDescription description={description} testID={idOf('description')} />
              )}
              {children}
            </DialogBody>
            {actions && (
              <DialogActions
                actions={actions}
                ActionRenderComponent={ActionRenderComponent}
                manualFocus={manualFocus}
                setInitialFocusRef={isWeb ? initialFocus : undefined}
                onDismiss={onDismiss}
                testID={idOf('footer')}
              />
            )}
          </DialogContent>
          <PortalHost name={snackbarHost} />
        </View>
      </LastShown>
    </ModalWindow>
  );
}

const styles = StyleSheet.create((theme) => ({
  layer: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
  },
  backdrop: { position: 'absolute', inset: 0 },
  bodyAboveActions: { marginBottom: theme.spacing.none },
  descriptionAboveActions: { marginBottom: theme.spacing.lg - 2 * theme.spacing.xs },
}));
