import { LegendList, type LegendListRef } from '@legendapp/list/react';
import { useCallback, useRef, useState } from 'react';
import type { HostInstance } from 'react-native';
import { useReducedMotion } from 'react-native-reanimated';
import {
  COMPOSER_INPUT_ID,
  INITIAL_COMPOSER_INSET,
  type ChatListControls,
  type ChatListProps,
} from './chat-list-props';
import { listSettings } from './list-settings';

/** Ties the list to its composer. A browser makes room for the keyboard itself. */
export function useChatList() {
  const listRef = useRef<LegendListRef>(null);
  const [composerInset, setComposerInset] = useState(INITIAL_COMPOSER_INSET);
  const prefersStillness = useReducedMotion();
  const measureComposer = useCallback((composer: HostInstance | null) => {
    if (composer) setComposerInset((composer as unknown as HTMLElement).offsetHeight);
  }, []);

  const controls: ChatListControls = {
    composerProps: {
      stickToKeyboard: true,
      textInputNativeID: COMPOSER_INPUT_ID,
      // Measured before anything is painted, or the messages would jump.
      containerRef: measureComposer,
      onLayout: ({ nativeEvent }) => setComposerInset(nativeEvent.layout.height),
    },
    aboveComposerStyle: { transform: [{ translateY: -composerInset }] },
    composerRoomStyle: { paddingBottom: composerInset },
    scrollToEnd: async ({ animated }) =>
      listRef.current?.scrollToEnd({ animated: animated && !prefersStillness }),
  };
  return { ...controls, listRef, composerInset };
}

/** The messages of a conversation. Fills its parent. */
export function ChatList<Item>({
  chat,
  ...props
}: ChatListProps<Item> & { chat: ReturnType<typeof useChatList> }) {
  return (
    <LegendList<Item>
      {...listSettings(props)}
      ref={chat.listRef}
      data-testid="message-list"
      onStartReachedThreshold={0.3}
      contentInsetEndAdjustment={chat.composerInset}
      style={fill}
    />
  );
}

const fill = { flex: 1, minHeight: 0 };
