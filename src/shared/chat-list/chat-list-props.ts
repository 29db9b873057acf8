import type { ReactElement } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import type { AnimatedStyle } from 'react-native-reanimated';
import type { ChatTextFieldProps } from 'design-system';

export type ChatListProps<Item> = {
  /** Oldest first. */
  items: readonly Item[];
  keyExtractor: (item: Item) => string;
  renderItem: (row: { item: Item; index: number }) => ReactElement | null;
  /** Whatever else the rows show: they are drawn again when it changes. */
  extraData?: unknown;
  /** The item that stands at the top when the list is scrolled to its end, if it can reach it. */
  anchorIndex: number;
  /** How far below the top. */
  anchorOffset: number;
  /** The oldest item comes near. */
  onStartReached?: () => void;
};

/** What the list shares with the screen around it. */
export type ChatListControls = {
  /** For the `ChatTextField` that floats over the end of the list. */
  composerProps: Pick<
    ChatTextFieldProps,
    'stickToKeyboard' | 'keyboardOffset' | 'textInputNativeID' | 'containerRef' | 'onLayout'
  >;
  /** Lifts what stands at the screen's lower edge above the composer, wherever the keyboard is. */
  aboveComposerStyle: StyleProp<AnimatedStyle<ViewStyle>>;
  /** Keeps the composer's height free under what stands in the list's place. */
  composerRoomStyle: StyleProp<AnimatedStyle<ViewStyle>>;
  /** Settles when both the list and the keyboard are where they should be. */
  scrollToEnd: (options: { animated: boolean; closeKeyboard?: boolean }) => Promise<void>;
};

export const COMPOSER_INPUT_ID = 'chat-text-input';

/** Room for the composer until it is measured. */
export const INITIAL_COMPOSER_INSET = 100;
