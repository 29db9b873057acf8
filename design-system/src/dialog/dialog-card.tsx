import { useRef, useState, type ComponentType, type ReactNode, type Ref } from 'react';
import {
  ScrollView,
  useWindowDimensions,
  View,
  type GestureResponderEvent,
  type HostInstance,
  type ScrollViewInstance,
  type ScrollViewProps,
  type ViewProps,
} from 'react-native';
import Animated, { type AnimatedProps } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { StyleSheet, useUnistyles } from 'react-native-unistyles';

import { Button, type ButtonProps } from '../buttons/button';
import { Icon, type IconName } from '../icon';
import { ScrollAreaContext } from '../reveal/scroll-area';
import { useRestBelow } from '../reveal/use-rest-below';
import { Text } from '../text';

/** The card: never higher than the screen has room for. */
export function DialogContent({ style, ...viewProps }: AnimatedProps<ViewProps>) {
  const { height } = useWindowDimensions();
  const insets = useSafeAreaInsets();
  return (
    <Animated.View
      {...viewProps}
      style={[styles.card(height - insets.top - insets.bottom), style]}
    />
  );
}

export function DialogHeader({
  headerIcon,
  headerTitle,
  ...viewProps
}: ViewProps & { headerIcon?: IconName; headerTitle: string }) {
  const { theme } = useUnistyles();
  return (
    <View accessible {...viewProps} style={styles.header}>
      {headerIcon && (
        <View role="img" aria-label={headerIcon} style={styles.headerIcon}>
          <Icon name={headerIcon} size={24} color={theme.colors.secondary} />
        </View>
      )}
      <Text
        type="headline-small"
        role="heading"
        maxFontSizeMultiplier={1.5}
        style={headerIcon && styles.titleBelowIcon}
      >
        {headerTitle}
      </Text>
    </View>
  );
}

export function DialogDescription({
  description,
  style,
  ...viewProps
}: ViewProps & { description: string }) {
  return (
    <View {...viewProps} style={[styles.description, style]}>
      <Text
        type="body-medium"
        color="onSurfaceVariant"
        maxFontSizeMultiplier={1.8}
        style={styles.descriptionText}
      >
        {description}
      </Text>
    </View>
  );
}

/** Scrolls what doesn't fit, over a line while there is more. With `scrollEnabled` false the children stand as they are. */
export function DialogBody({
  scrollEnabled,
  style,
  contentContainerStyle,
  children,
  ...scrollProps
}: ScrollViewProps) {
  const body = useRef<ScrollViewInstance>(null);
  const [hasMore, setHasMore] = useState(false);
  const scrolling = useRestBelow((rest) => setHasMore(rest > 1));
  if (scrollEnabled === false) return children;
  return (
    <ScrollAreaContext value={body}>
      <ScrollView
        ref={body}
        keyboardShouldPersistTaps="handled"
        {...scrolling}
        {...scrollProps}
        style={[styles.body, hasMore && styles.goesOn, style]}
        contentContainerStyle={[styles.bodyContent, contentContainerStyle]}
      >
        {children}
      </ScrollView>
    </ScrollAreaContext>
  );
}

export type DialogAction = Omit<ButtonProps, 'text' | 'onPress'> & {
  label: string;
  trackingId?: string;
  onPress?: (event: GestureResponderEvent) => void;
  /** A press doesn't ask to close the dialog. */
  disableDismiss?: boolean;
};

export type DialogActionsProps = ViewProps & {
  actions: DialogAction[];
  ActionRenderComponent?: ComponentType<ButtonProps & { ref?: Ref<HostInstance> }>;
  /** The actions take no keyboard focus. */
  manualFocus?: boolean;
  /** Takes the first action's element, from which the keyboard starts. */
  setInitialFocusRef?: Ref<HostInstance>;
  onDismiss?: () => void;
};

/** The first action stands rightmost and is read first. */
export function DialogActions({
  actions,
  ActionRenderComponent = Button,
  manualFocus = false,
  setInitialFocusRef,
  onDismiss,
  ...viewProps
}: DialogActionsProps): ReactNode {
  if (actions.length === 0) return null;
  return (
    <View {...viewProps} style={styles.actions}>
      {actions.map(({ label, onPress, disableDismiss, ...buttonProps }, position) => (
        <ActionRenderComponent
          key={position}
          ref={
            position === 0 && !manualFocus && !buttonProps['aria-hidden']
              ? setInitialFocusRef
              : undefined
          }
          type="text"
          text={label}
          maxFontSizeMultiplier={1.5}
          tabIndex={manualFocus ? -1 : 0}
          onPress={(event) => {
            onPress?.(event);
            if (!disableDismiss) onDismiss?.();
          }}
          {...buttonProps}
        />
      ))}
    </View>
  );
}

const styles = StyleSheet.create((theme) => ({
  card: (availableHeight: number) => ({
    flexShrink: 1,
    width: { xxs: '95%', xs: '91%', sm: 'auto' },
    minWidth: { xxs: 0, sm: 393 },
    maxWidth: { xxs: '95%', xs: 393, sm: 576 },
    maxHeight: availableHeight - 2 * theme.spacing.md,
    marginVertical: theme.spacing.lg,
    padding: theme.spacing.lg,
    borderRadius: theme.shape.corner.xl,
    backgroundColor: theme.colors.containerLowest,
  }),
  header: {
    alignItems: 'flex-start',
    gap: theme.spacing.xs,
    marginBottom: theme.spacing.lg,
  },
  headerIcon: { width: '100%', alignItems: 'center', marginVertical: theme.spacing.sm },
  titleBelowIcon: { width: '100%', textAlign: 'center' },
  description: { flexDirection: 'row', flexShrink: 1 },
  descriptionText: { flexShrink: 1 },
  // Room for what reaches over the edge of a control: the label of a field, a ring of focus.
  body: {
    flexGrow: 0,
    margin: -theme.spacing.xs,
    borderBottomWidth: 1,
    borderBottomColor: 'transparent',
  },
  goesOn: { borderBottomColor: theme.colors.outlineVariant },
  bodyContent: { padding: theme.spacing.xs },
  actions: {
    flexDirection: 'row-reverse',
    flexWrap: 'wrap',
    alignItems: 'center',
    gap: theme.spacing.xs,
    paddingTop: theme.spacing.xs,
  },
}));
