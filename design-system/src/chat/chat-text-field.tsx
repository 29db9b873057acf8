/*
 * Builds the field in which a chat message is written, with its send button, character counter and
 * an optional container that follows the keyboard. Props are split in two: the container takes
 * place, style and layout, and the rest goes to the field. The text belongs to the caller, who
 * passes it in and clears it after sending; the field itself remembers just focus and pointer.
 * Length, state and text together decide whether sending is possible, and the button and the Enter
 * key share that one answer.
 */
import {
  useRef,
  useState,
  type ComponentProps,
  type ReactElement,
  type ReactNode,
  type Ref,
} from 'react';
import { useTranslation } from 'react-i18next';
import {
  TextInput,
  useWindowDimensions,
  View,
  type HostInstance,
  type StyleProp,
  type TextInputInstance,
  type TextInputKeyPressEvent,
  type TextInputProps,
  type ViewProps,
  type ViewStyle,
} from 'react-native';
import { KeyboardStickyView } from 'react-native-keyboard-controller';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import Svg, { Defs, LinearGradient, Rect, Stop } from 'react-native-svg';
import { StyleSheet, useUnistyles } from 'react-native-unistyles';
import { UntrackedIconButton } from '../buttons/icon-button';
import { Icon } from '../icon';
import { mergeRefs } from '../merge-refs';
import { isTouchDevice, isWeb } from '../platform-flags';
import { Text } from '../text';
import { textFieldHandlersToTrack, textFieldPropsToTrack } from '../text-field/text-field-tracking';
import { getFontScaling } from '../theme/get-font-scaling';
import type { Theme } from '../theme/themes';
import { typography } from '../theme/typography';
import { withTracking } from '../tracking/with-tracking';
import { lineGrowth } from './chat-text-field-attachment-icon';
import { useWebResetHeight } from './use-web-reset-height';

/**
 * These props stay with the outer view and don't reach the text input. The gradient and the offset
 * count just with stickToKeyboard.
 */
type ContainerProps = {
  /** Rides on the keyboard's upper edge, with room around the field. */
  stickToKeyboard?: boolean;
  /** Fades out what lies behind a field that rides on the keyboard. */
  useGradientBackground?: boolean;
  /** Moves a field that rides on the keyboard, down when positive. */
  keyboardOffset?: { closed?: number; opened?: number };
  /** Of the container. */
  style?: StyleProp<ViewStyle>;
  onLayout?: ViewProps['onLayout'];
  containerRef?: Ref<HostInstance>;
};

/**
 * value and onChangeText are left out to be declared again as required. The props for editing are
 * left out because the field works out readOnly itself from isDisabled and isReadOnly.
 */
type FieldProps = Omit<
  TextInputProps,
  'ref' | 'style' | 'onLayout' | 'value' | 'onChangeText' | 'editable' | 'readOnly' | 'nativeID'
> & {
  /** Reaches the text input. */
  ref?: Ref<TextInputInstance>;
  value: string;
  onChangeText: (text: string) => void;
  /** The field never empties itself: the caller does. */
  onSend?: () => void;
  /** Absent: an empty text can't be sent. */
  disableSendButton?: boolean;
  isDisabled?: boolean;
  /**
   * Stops typing and sending like isDisabled, but leaves the field undimmed and takes effect even
   * while it has the focus.
   */
  isReadOnly?: boolean;
  isInvalid?: boolean;
  isRequired?: boolean;
  isFocused?: boolean;
  /**
   * Shows the hover layer from outside, in addition to the pointer that the field watches itself.
   */
  isHovered?: boolean;
  /**
   * Has an effect just together with multiline.
   */
  autoGrow?: boolean;
  /** The most the text grows to. Absent: a third of the window. */
  maxHeight?: number;
  /** Before the field, normally a `ChatTextFieldAttachmentIcon` or a menu that it opens. */
  attachmentIcon?: ReactElement;
  /**
   * Stands over the field and moves further up while the character counter is shown.
   */
  renderAbove?: ReactElement;
  /** Inside the field, above the text. */
  children?: ReactNode;
  textFieldStyle?: StyleProp<ViewStyle>;
  /** Lets a keyboard gesture area find the input. */
  textInputNativeID?: string;
};

export type ChatTextFieldProps = ContainerProps & FieldProps;

/** Where a chat is written: a field that grows with its text, and its send button. */
export function UntrackedChatTextField({
  stickToKeyboard = false,
  useGradientBackground,
  keyboardOffset,
  style,
  onLayout,
  containerRef,
  ...fieldProps
}: ChatTextFieldProps) {
  // The two branches have different root components, so changing stickToKeyboard while mounted
  // builds the field anew and loses its focus.
  return stickToKeyboard ? (
    <StickyContainer {...{ useGradientBackground, keyboardOffset, style, onLayout, containerRef }}>
      <Field {...fieldProps} />
    </StickyContainer>
  ) : (
    <View ref={containerRef} style={style} onLayout={onLayout}>
      <Field {...fieldProps} />
    </View>
  );
}
// The name that React's tools show in place of the function's own.
UntrackedChatTextField.displayName = 'ChatTextField';

/**
 * The tracked field is the one to use in screens. Sending is reported as "submit", next to the
 * events that text fields have in common.
 */
export const ChatTextField = withTracking(UntrackedChatTextField, {
  propsToTrack: textFieldPropsToTrack,
  handlersToTrack: { ...textFieldHandlersToTrack, onSend: 'submit' },
});

/** The room under the field shrinks by this much while the keyboard is there. */
const OPENED_OFFSET = 8;

/**
 * The offset may be missing as a whole or in part. { opened: 4 } gives closed 0 and opened 4 + 8 =
 * 12, and positive numbers move the field down.
 */
function StickyContainer({
  useGradientBackground = true,
  keyboardOffset: { closed = 0, opened = 0 } = {},
  style,
  onLayout,
  containerRef,
  children,
}: ContainerProps & { children: ReactNode }) {
  // The lower inset goes into the padding, so the field stays clear of the system's bar at the
  // bottom while the background still reaches the edge.
  const insets = useSafeAreaInsets();
  return (
    <KeyboardStickyView
      ref={containerRef as ComponentProps<typeof KeyboardStickyView>['ref']}
      offset={{ closed, opened: opened + OPENED_OFFSET }}
      onLayout={onLayout}
      // Lets presses through to the messages behind the field.
      pointerEvents="box-none"
      style={[styles.container(insets.bottom), style]}
    >
      {useGradientBackground && <GradientBackground />}
      {children}
    </KeyboardStickyView>
  );
}

/**
 * Props named here don't reach the input by the spread at its start. That matters for maxLength:
 * passed on, it would make the input cut the text. The spoken name falls back from aria-label to
 * accessibilityLabel and then to the placeholder. onChangeText isn't named, so it travels on in
 * inputProps.
 */
function Field({
  ref,
  value,
  onSend,
  disableSendButton = value === '',
  isDisabled = false,
  isReadOnly = false,
  isInvalid: _isInvalid,
  isRequired,
  isFocused: _isFocused,
  isHovered = false,
  maxLength,
  multiline = true,
  autoGrow = true,
  maxFontSizeMultiplier,
  maxHeight,
  placeholder,
  accessibilityLabel = placeholder,
  'aria-label': ariaLabel = accessibilityLabel,
  onFocus,
  onBlur,
  onKeyPress,
  attachmentIcon,
  renderAbove,
  children,
  textFieldStyle,
  textInputNativeID,
  ...inputProps
}: FieldProps) {
  const { t } = useTranslation('designSystem', { keyPrefix: 'textInput' });
  const { theme } = useUnistyles();
  const window = useWindowDimensions();
  // The field needs the input for itself, so this ref is merged with the caller's and both get the
  // same one.
  const input = useRef<TextInputInstance>(null);
  // Kept to decide whether a disabled field may stay open for typing.
  const [hasFocus, setHasFocus] = useState(false);
  // Stays false on touch devices, where the pointer handlers aren't attached.
  const [isPointedAt, setIsPointedAt] = useState(false);
  useWebResetHeight(input, value, multiline && autoGrow);

  // What is pasted stays whole: cut off, it would lose words silently.
  const isTooLong = maxLength !== undefined && value.length > maxLength;
  // "Hello" with a limit of 4 is blocked, with a limit of 5 it can go. The text isn't trimmed, so
  // a space counts as text.
  const canSend = !isDisabled && !isReadOnly && !disableSendButton && !isTooLong;
  const sendOnEnterKeyPressed = (event: TextInputKeyPressEvent) => {
    // On a phone Enter has to make a new line, and the button is there for sending. With a single
    // line there is nothing to break, so Enter goes on to send.
    if (isTouchDevice && multiline) return;
    // React Native's type promises just the key. The other two come from browsers; elsewhere they
    // are undefined and hold nothing back.
    const { key, shiftKey, isComposing } = event.nativeEvent as BrowserKeyEvent;
    // While a word is being composed, Enter chooses its letters.
    if (key !== 'Enter' || shiftKey || isComposing) return;
    // Comes before the question whether sending is possible, so Enter adds no new line even when
    // the text is empty or too long.
    event.preventDefault();
    if (canSend) onSend?.();
  };

  // The same scale is used for the counter, the send button and the greatest height, so these
  // parts grow together with the text.
  const fontScale = getFontScaling(maxFontSizeMultiplier);
  // Becomes part of the input's spoken name, such as "Character count, 12 of 800 characters
  // entered". Without a limit it is empty and the name ends after its dot.
  const characterCount = maxLength
    ? t('characterCountAriaLabel', { count: value.length, max: maxLength })
    : '';

  // Appears once nine tenths are used: with a limit of 800 from 720 characters on. It stays when
  // the text is too long and then turns to the error colour.
  const isCounterShown = maxLength !== undefined && value.length >= maxLength * 0.9;

  // The counter is placed absolutely and reaches over the upper edge of the field, so it has to
  // stand outside the inner container, which cuts off what overflows. It is hidden from screen
  // readers because the input's name already tells the count.
  return (
    <View>
      {renderAbove && (
        <View
          style={[styles.renderAboveContainer, isCounterShown && styles.aboveCounter(fontScale)]}
        >
          {renderAbove}
        </View>
      )}
      <View style={styles.chatTextFieldContainer}>
        {attachmentIcon && <View style={styles.attachmentIconContainer}>{attachmentIcon}</View>}
        <View
          style={[styles.textFieldContainer, textFieldStyle]}
          onPointerEnter={isTouchDevice ? undefined : () => setIsPointedAt(true)}
          onPointerLeave={isTouchDevice ? undefined : () => setIsPointedAt(false)}
        >
          {isCounterShown && (
            <View style={styles.characterCounterContainer(fontScale)} aria-hidden>
              <Text
                type="body-small"
                color={isTooLong ? 'errorText' : undefined}
                maxFontSizeMultiplier={maxFontSizeMultiplier}
              >
                {`${value.length}/${maxLength}`}
              </Text>
            </View>
          )}
          <View style={[styles.inputContainer, isDisabled && styles.disabled]}>
            {(isHovered || isPointedAt) && !isDisabled && <View style={styles.stateLayer} />}
            {children && <View style={styles.extraContentContainer}>{children}</View>}
            <View style={styles.inputRow}>
              <TextInput
                {...inputProps}
                ref={mergeRefs([ref, input])}
                nativeID={textInputNativeID}
                value={value}
                multiline={multiline}
                rows={isWeb && multiline ? 1 : undefined}
                maxFontSizeMultiplier={maxFontSizeMultiplier}
                placeholder={placeholder}
                placeholderTextColor={theme.colors.onSurfaceVariant}
                aria-label={`${ariaLabel ?? ''}. ${characterCount}`}
                aria-required={isRequired}
                // Sending disables the field for a moment. When it has the focus, it stays open for typing.
                readOnly={isReadOnly || (isDisabled && !hasFocus)}
                onFocus={(event) => {
                  // Once this is set, isDisabled no longer makes the input read-only, so the
                  // keyboard can stay up while a message is being sent. Sending again is still
                  // blocked by canSend.
                  setHasFocus(true);
                  onFocus?.(event);
                }}
                onBlur={(event) => {
                  // If the field is disabled at this moment, it turns read-only now and stays so
                  // until it is enabled.
                  setHasFocus(false);
                  onBlur?.(event);
                }}
                onKeyPress={(event) => {
                  // The caller hears of the key first, also of an Enter that sends.
                  onKeyPress?.(event);
                  sendOnEnterKeyPressed(event);
                }}
                style={[
                  styles.inputField,
                  { maxHeight: maxHeight ?? thirdInWholeLines(window.height, fontScale) },
                ]}
              />
              <UntrackedIconButton
                icon={({ size }) => <Icon name="send" size={size} color="primaryText" />}
                aria-label={t('sendChatMessageAriaLabel')}
                isDisabled={!canSend}
                onPress={onSend && (() => onSend())}
                style={styles.iconButton(lineGrowth(fontScale))}
              />
            </View>
          </View>
        </View>
      </View>
    </View>
  );
}

/** A third of the window, rounded down to whole lines, and the padding of one edge. */
const thirdInWholeLines = (windowHeight: number, fontScale: number) => {
  // The line is scaled first, since larger text fits fewer lines into the same third.
  const lineHeight = typography.body.large.lineHeight * fontScale;
  // With lines of 24 in a window 800 high, a third is 266.7 and holds 11 whole lines: 11 * 24 + 8
  // = 272. In a very low window at least one line remains, so the text never disappears.
  return Math.max(1, Math.floor(windowHeight / 3 / lineHeight)) * lineHeight + 8;
};

type BrowserKeyEvent = { key: string; shiftKey?: boolean; isComposing?: boolean };

/** Solid behind the field, fading out above it. */
function GradientBackground() {
  // The gradient's stops take their colour as a prop, not from a style, so it is read from the
  // theme here.
  const { containerLowest } = useUnistyles().theme.colors;
  // The upper half fades from clear to full colour and the lower half is solid in the same colour,
  // so no seam shows between them. It takes no touches, which leaves the messages behind it within
  // reach.
  return (
    <View aria-hidden style={styles.background} pointerEvents="none">
      <Svg width="100%" height="50%">
        <Defs>
          <LinearGradient id="chat-text-field-fade" x1="0" y1="0" x2="0" y2="1">
            <Stop offset={0} stopColor={containerLowest} stopOpacity={0} />
            <Stop offset={1} stopColor={containerLowest} stopOpacity={1} />
          </LinearGradient>
        </Defs>
        <Rect width="100%" height="100%" fill="url(#chat-text-field-fade)" />
      </Svg>
      <View style={styles.backgroundOpaque} />
    </View>
  );
}

/** How far the character counter reaches over the field. */
const counterRise = ({ spacing, typography: { body } }: Theme, fontScale: number) =>
  (spacing.sm + body.small.lineHeight) * fontScale + 4;

const styles = StyleSheet.create((theme) => ({
  // The padding belongs to the container, so the background, which fills it from edge to edge,
  // reaches beyond the field on all sides.
  container: (bottomInset: number) => ({
    paddingTop: theme.spacing.md,
    paddingBottom: theme.spacing.lg + bottomInset,
    paddingHorizontal: theme.spacing.md,
  }),
  background: { position: 'absolute', inset: 0 },
  backgroundOpaque: { height: '50%', backgroundColor: theme.colors.containerLowest },
  renderAboveContainer: { marginBottom: theme.spacing.xs },
  // Adds the counter's rise to the usual gap, so the counter doesn't cover what stands above. Both
  // styles take the rise from counterRise and have to keep doing so. If small lines were 16 high
  // and the spacing 12, it would be (12 + 16) * 1 + 4 = 32 at normal text size.
  aboveCounter: (fontScale: number) => ({
    marginBottom: counterRise(theme, fontScale) + theme.spacing.xs,
  }),
  chatTextFieldContainer: { flexDirection: 'row', gap: theme.spacing.xs },
  attachmentIconContainer: { flexDirection: 'row', alignItems: 'flex-end' },
  textFieldContainer: { flex: 1 },
  // The negative top lifts the counter out of the field by its rise, and zIndex keeps it in front
  // of the field, which is drawn after it.
  characterCounterContainer: (fontScale: number) => ({
    position: 'absolute',
    zIndex: 1,
    right: theme.spacing.xs,
    top: -counterRise(theme, fontScale),
    paddingVertical: theme.spacing.xxs,
    paddingHorizontal: theme.spacing.sm,
    borderRadius: theme.shape.corner.sm,
    backgroundColor: theme.colors.containerLow,
  }),
  inputContainer: {
    borderRadius: theme.shape.corner.xl,
    overflow: 'hidden',
    backgroundColor: theme.colors.surfaceBright,
  },
  disabled: {
    backgroundColor: theme.colors.containerLow,
    opacity: theme.state.disabled.defaultOpacity,
  },
  stateLayer: {
    position: 'absolute',
    inset: 0,
    backgroundColor: theme.colors.onSurfaceVariant,
    opacity: theme.state.hover.stateLayerOpacity,
  },
  extraContentContainer: { alignItems: 'flex-start', paddingTop: theme.spacing.sm },
  inputRow: {
    flexDirection: 'row',
    minHeight: 40,
    paddingVertical: theme.spacing.xxs,
    paddingRight: theme.spacing.xs,
  },
  // Its own padding makes everything left of the button a place to start writing.
  inputField: {
    ...theme.typography.body.large,
    flex: 1,
    color: theme.colors.onSurface,
    paddingVertical: theme.spacing.xs,
    paddingLeft: theme.spacing.md,
    paddingRight: theme.spacing.none,
    includeFontPadding: false,
    textAlignVertical: 'top',
    _web: { outlineStyle: 'none', resize: 'none' },
  },
  // Stays at the bottom while the text grows upwards. At normal size it is 40 high, like the row's
  // least height; with lines of 24 and a scale of 1.5 it becomes 52, so it stays level with a
  // single line of larger text.
  iconButton: (growth: number) => ({ alignSelf: 'flex-end', width: 40, height: 40 + growth }),
}));
