import { useEffect, useRef } from 'react';
import { useTranslation } from 'react-i18next';
import { View, type StyleProp, type ViewProps, type ViewStyle } from 'react-native';
import Animated, { FadeInDown, FadeOutDown, type AnimatedStyle } from 'react-native-reanimated';
import { StyleSheet } from 'react-native-unistyles';

import { Button } from '../buttons/button';
import { IconButton } from '../buttons/icon-button';
import { Icon } from '../icon';
import { useBottomInset } from '../navigation/above-bottom-bar';
import { Text } from '../text';
import { useFloatOverEdge, useIsSnackbarPassing } from './snackbar-hosts';

/** How long a message stays, in milliseconds. */
export const SNACKBAR_DURATION = { short: 4000, medium: 7000 };

export type MessageAction = { text: string; onPress: () => void; trackingId?: string };

export type SnackbarProps = Pick<
  ViewProps,
  'accessibilityActions' | 'onAccessibilityAction' | 'testID'
> & {
  visible: boolean;
  text: string;
  /** Called once, when the time is over or the close icon is pressed. The owner clears `visible`. */
  onDismiss?: () => void;
  /** In milliseconds. Absent: it stays until it is dismissed. */
  duration?: number;
  type?: 'error';
  action?: MessageAction;
  showCloseIcon?: boolean;
  /** Takes a place of its own in the page, and covers nothing. */
  isInPage?: boolean;
  /** Of the box that places the message, for instance to keep it above the keyboard. */
  wrapperStyle?: StyleProp<AnimatedStyle<ViewStyle>>;
};

/** A message that passes, over the lower edge of its container. */
export function Snackbar({ visible, ...messageProps }: SnackbarProps) {
  return visible ? <ShownSnackbar {...messageProps} /> : null;
}

function ShownSnackbar({
  text,
  onDismiss,
  duration,
  type,
  action,
  showCloseIcon = false,
  isInPage = false,
  wrapperStyle,
  ...viewProps
}: Omit<SnackbarProps, 'visible'>) {
  const { t } = useTranslation('designSystem');
  const bottomInset = useBottomInset();
  const dismiss = useDismissOnce(onDismiss, duration);
  const kind = duration ? 'passing' : 'staying';
  useFloatOverEdge(isInPage ? undefined : kind);
  const isAnotherPassing = useIsSnackbarPassing() && kind === 'staying';
  const isError = type === 'error';
  const contentColor = isError ? 'onErrorContainer' : 'inverseOnSurface';
  if (isAnotherPassing && !isInPage) return null;
  return (
    <Animated.View
      entering={FadeInDown.duration(200)}
      exiting={FadeOutDown.duration(150)}
      // What lies beside the message can still be pressed.
      pointerEvents="box-none"
      style={[styles.wrapper(bottomInset), isInPage && styles.inPage, wrapperStyle]}
    >
      <View
        {...viewProps}
        role="alert"
        aria-live={isError ? 'assertive' : 'polite'}
        style={[styles.message, isError && styles.error]}
      >
        <Text type="body-medium" color={contentColor} style={styles.text}>
          {text}
        </Text>
        {action && (
          <Button
            type="text"
            text={action.text}
            onPress={action.onPress}
            trackingId={action.trackingId}
            __customTextColor={isError ? 'onErrorContainer' : 'primaryContainer'}
          />
        )}
        {showCloseIcon && (
          <IconButton
            icon={({ size }) => <Icon name="close" size={size} color={contentColor} />}
            aria-label={t('snackbar.closeButtonAriaLabel')}
            onPress={dismiss}
            trackingId="snackbar-close"
          />
        )}
      </View>
    </Animated.View>
  );
}

/** Dismisses after `duration`, or earlier when the returned function is called: only once. */
function useDismissOnce(onDismiss: (() => void) | undefined, duration: number | undefined) {
  const latest = useRef(onDismiss);
  const isDismissed = useRef(false);
  useEffect(() => {
    latest.current = onDismiss;
  });

  const dismiss = () => {
    if (isDismissed.current) return;
    isDismissed.current = true;
    latest.current?.();
  };

  useEffect(() => {
    if (!duration) return;
    const timer = setTimeout(dismiss, duration);
    return () => clearTimeout(timer);
  }, [duration]);

  return dismiss;
}

const styles = StyleSheet.create((theme) => ({
  wrapper: (bottomInset: number) => ({
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: bottomInset,
    alignItems: 'center',
    padding: theme.spacing.md,
  }),
  inPage: { position: 'relative', bottom: 0 },
  message: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignContent: 'center',
    alignItems: 'center',
    justifyContent: 'flex-end',
    width: '100%',
    maxWidth: theme.modal.landscape.desktop.maxWidth,
    minHeight: 56,
    paddingVertical: theme.spacing.xxs,
    paddingLeft: theme.spacing.md,
    paddingRight: theme.spacing.xs,
    borderRadius: theme.shape.corner.sm,
    backgroundColor: theme.colors.inverseSurface,
    ...theme.shadows.elevation3,
  },
  error: { backgroundColor: theme.colors.errorContainer },
  text: { flexGrow: 1, flexShrink: 1, flexBasis: '50%', paddingVertical: theme.spacing.xs },
}));
