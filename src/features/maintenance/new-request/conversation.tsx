import { ChatMessage, Snackbar } from 'design-system';
import { useEffect, useEffectEvent, useRef } from 'react';
import { useTranslation } from 'react-i18next';
import { View } from 'react-native';
import { StyleSheet } from 'react-native-unistyles';
import { ChatList, useChatList } from '@/shared/chat-list/chat-list';
import { useIsOffline } from '@/shared/hooks/use-is-offline';
import type { Chat } from './chat';
import { ChatTextInput } from './chat-text-input';
import { Message } from './message';

type ConversationProps = {
  /** Oldest first. */
  chats: readonly Chat[];
  disabledInput: boolean;
  responding: boolean;
  isLocked: boolean;
  shouldAnimate: boolean;
  /** The visit times chosen so far, perhaps too few yet. */
  times?: Chat;
  errorMessage: string;
  onDismissError: () => void;
  onSubmission: (answer: Chat) => void;
};

/** What has been said, over the field for words. */
export function Conversation({
  chats,
  disabledInput,
  responding,
  isLocked,
  shouldAnimate,
  times,
  errorMessage,
  onDismissError,
  onSubmission,
}: ConversationProps) {
  const { t } = useTranslation('common');
  const chat = useChatList();
  const isOffline = useIsOffline();
  const notice = errorMessage || (responding && isOffline ? t('checkConnection') : '');
  const lastChat = chats.at(-1) ?? null;
  const shown = chats.filter(({ hidden, interactions }) => !hidden || interactions.length > 0);
  const newest = shown.at(-1);
  const scrollToEnd = useEffectEvent(() => void chat.scrollToEnd({ animated: true }));
  // As soon as the new row has its height: a question fades in a moment later, and stands still by then.
  useEffect(() => {
    const frame = requestAnimationFrame(scrollToEnd);
    return () => cancelAnimationFrame(frame);
  }, [newest, responding, notice]);

  // When a row grows, as with more visit times, the list scrolls to its end, or the next button would be out
  // of sight. A row that only comes back into view has its former height.
  const heights = useRef(new Map<string, number>());
  const followGrowth = (id: string, height: number) => {
    const isHigher = height > (heights.current.get(id) ?? height);
    heights.current.set(id, height);
    if (isHigher) void chat.scrollToEnd({ animated: true });
  };

  const answerTo = (question: Chat) =>
    times?.parent === question
      ? times
      : chats.find(({ parent, from }) => parent === question && from.type === 'user');

  const renderItem = ({ item }: { item: Chat }) => {
    const place = chats.indexOf(item);
    const isAboveNotice = notice !== '' && item === newest;
    return (
      <View
        onLayout={({ nativeEvent }) => followGrowth(item.id, nativeEvent.layout.height)}
        style={[item === shown[0] && styles.besideFeedback, isAboveNotice && styles.aboveNotice]}
      >
        <Message
          chat={item}
          prevChat={chats[place - 1]}
          nextChat={chats[place + 1]}
          answer={answerTo(item)}
          responding={responding && item === newest}
          isLocked={isLocked}
          shouldAnimate={shouldAnimate}
          onSubmission={onSubmission}
        />
      </View>
    );
  };
  return (
    <View style={styles.body}>
      {shown.length === 0 ? (
        <ChatMessage loading messageRole="pm" />
      ) : (
        <ChatList
          chat={chat}
          items={shown}
          keyExtractor={({ id }) => id}
          renderItem={renderItem}
          extraData={renderItem}
          anchorIndex={0}
          anchorOffset={0}
        />
      )}
      <ChatTextInput
        {...chat.composerProps}
        style={styles.composer}
        lastChat={lastChat}
        disabledInput={disabledInput}
        onSubmission={onSubmission}
      />
      <Snackbar
        visible={notice !== ''}
        text={notice}
        showCloseIcon={errorMessage !== ''}
        onDismiss={onDismissError}
        wrapperStyle={chat.aboveComposerStyle}
      />
    </View>
  );
}

const styles = StyleSheet.create((theme) => ({
  body: { flex: 1, backgroundColor: theme.colors.containerLowest },
  /** On a narrow phone the feedback button, in the corner above, would hide the ends of its lines. */
  besideFeedback: { marginRight: 56 + theme.spacing.xs },
  /** A notice hides neither what is new nor the button that it asks to press. */
  aboveNotice: { paddingBottom: 80 },
  composer: { position: 'absolute', bottom: 0, left: 0, right: 0 },
}));
