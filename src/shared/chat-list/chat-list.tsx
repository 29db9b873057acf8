import {
  KeyboardAwareLegendList,
  useKeyboardChatComposerInset,
  useKeyboardScrollToEnd,
} from '@legendapp/list/keyboard';
import type { LegendListRef } from '@legendapp/list/react-native';
import { useRef } from 'react';
import { View, type HostInstance } from 'react-native';
import {
  KeyboardGestureArea,
  useReanimatedKeyboardAnimation,
} from 'react-native-keyboard-controller';
import { useAnimatedStyle, useReducedMotion } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { StyleSheet } from 'react-native-unistyles';
import {
  COMPOSER_INPUT_ID,
  INITIAL_COMPOSER_INSET,
  type ChatListControls,
  type ChatListProps,
} from './chat-list-props';
import { listSettings } from './list-settings';
import { useWorkaroundChatListSpacer } from './use-workaround-chat-list-spacer';

/** Ties the list to its composer and to the keyboard. */
export function useChatList() {
  const listRef = useRef<LegendListRef>(null);
  const composerRef = useRef<HostInstance>(null);
  const insets = useSafeAreaInsets();
  const keyboard = useReanimatedKeyboardAnimation();
  const prefersStillness = useReducedMotion();
  const { contentInsetEndAdjustment: composerInset, onComposerLayout } =
    useKeyboardChatComposerInset(listRef, composerRef, INITIAL_COMPOSER_INSET);
  const { freeze, scrollMessageToEnd } = useKeyboardScrollToEnd({ listRef });

  const aboveComposerStyle = useAnimatedStyle(() => ({
    transform: [
      {
        translateY:
          keyboard.height.get() + keyboard.progress.get() * insets.bottom - composerInset.get(),
      },
    ],
  }));

  const composerRoomStyle = useAnimatedStyle(() => ({ paddingBottom: composerInset.get() }));

  const controls: ChatListControls = {
    composerProps: {
      stickToKeyboard: true,
      keyboardOffset: { closed: 0, opened: insets.bottom },
      textInputNativeID: COMPOSER_INPUT_ID,
      containerRef: composerRef,
      onLayout: onComposerLayout,
    },
    aboveComposerStyle,
    composerRoomStyle,
    scrollToEnd: ({ animated, closeKeyboard = false }) =>
      scrollMessageToEnd({ animated: animated && !prefersStillness, closeKeyboard }),
  };
  return { ...controls, listRef, composerInset, freeze };
}

/** The messages of a conversation. Fills its parent. */
export function ChatList<Item>({
  chat,
  ...props
}: ChatListProps<Item> & { chat: ReturnType<typeof useChatList> }) {
  const insets = useSafeAreaInsets();
  const spacer = useWorkaroundChatListSpacer();
  return (
    <View style={styles.fill} onLayout={spacer.onLayout} testID="message-area">
      <KeyboardGestureArea
        interpolator="ios"
        offset={60}
        textInputNativeID={COMPOSER_INPUT_ID}
        style={styles.fill}
      >
        {/* With its band from the start, the list opens where it stays. */}
        {spacer.height > 0 && (
          <KeyboardAwareLegendList<Item>
            {...listSettings(props)}
            ref={chat.listRef}
            testID="message-list"
            // One length of it is the band.
            onStartReachedThreshold={1.3}
            contentInsetEndAdjustment={chat.composerInset}
            freeze={chat.freeze}
            keyboardLiftBehavior="whenAtEnd"
            keyboardOffset={insets.bottom}
            keyboardDismissMode="interactive"
            contentContainerStyle={spacer.contentContainerStyle}
            refScrollView={spacer.scrollViewRef}
            sharedValues={{ scrollOffset: spacer.scrollOffset }}
            onReady={() => spacer.onReady(chat.listRef.current?.getState().scroll)}
          />
        )}
      </KeyboardGestureArea>
    </View>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
