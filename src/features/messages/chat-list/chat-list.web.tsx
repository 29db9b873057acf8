import { LegendList, type LegendListRef } from '@legendapp/list/react';
import { useRef, useState } from 'react';
import type { LayoutChangeEvent } from 'react-native';
import { useReducedMotion } from 'react-native-reanimated';
import {
  COMPOSER_INPUT_ID,
  DRAW_DISTANCE,
  INITIAL_COMPOSER_INSET,
  type ChatListControls,
  type ChatListProps,
} from './chat-list-props';

/** Ties the list to its composer. A browser makes room for the keyboard itself. */
export function useChatList() {
  const listRef = useRef<LegendListRef>(null);
  const [composerInset, setComposerInset] = useState(INITIAL_COMPOSER_INSET);
  const prefersStillness = useReducedMotion();

  const controls: ChatListControls = {
    composerProps: {
      stickToKeyboard: true,
      textInputNativeID: COMPOSER_INPUT_ID,
      onLayout: ({ nativeEvent }: LayoutChangeEvent) => setComposerInset(nativeEvent.layout.height),
    },
    aboveComposerStyle: { transform: [{ translateY: -composerInset }] },
    scrollToEnd: async ({ animated }) =>
      listRef.current?.scrollToEnd({ animated: animated && !prefersStillness }),
  };
  return { ...controls, listRef, composerInset };
}

/** The messages of a conversation. Fills its parent. */
export function ChatList<Item>({
  chat,
  items,
  anchorIndex,
  anchorOffset,
  ...rowProps
}: ChatListProps<Item> & { chat: ReturnType<typeof useChatList> }) {
  return (
    <LegendList<Item>
      {...rowProps}
      ref={chat.listRef}
      data-testid="message-list"
      data={items}
      initialScrollAtEnd
      maintainVisibleContentPosition
      // The keyboard of a phone's browser takes its room from the list.
      maintainScrollAtEnd={{ on: { layout: true } }}
      drawDistance={DRAW_DISTANCE}
      recycleItems
      onStartReachedThreshold={0.3}
      anchoredEndSpace={{ anchorIndex, anchorOffset }}
      contentInsetEndAdjustment={chat.composerInset}
      style={fill}
    />
  );
}

const fill = { flex: 1, minHeight: 0 };
