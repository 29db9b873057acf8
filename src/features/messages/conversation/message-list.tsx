import { ChatMessage, type Rating } from 'design-system';
import { useState } from 'react';
import { useTrackCustomEvent } from '@/shared/analytics/use-track-custom-event';
import { ChatList, type useChatList } from '@/shared/chat-list/chat-list';
import { useResidencyId } from '@/shared/session/session-hooks';
import { anchorOf, conversationItems, type ConversationItem } from './conversation-items';
import { ConversationMessage, UnsentMessage } from './conversation-message';
import { computeAllMessageGroupings } from './message-groupings';
import { useFormatSenderLabel } from './use-format-sender-label';
import type { useMessageHistory } from './use-message-history';
import type { UnsentMessage as Unsent } from './use-send-message';

type MessageListProps = {
  chat: ReturnType<typeof useChatList>;
  history: ReturnType<typeof useMessageHistory>;
  unsentMessages: readonly Unsent[];
  /** The message that the resident has sent last, if any. */
  anchorMessageId: string | undefined;
  isAwaitingConcierge: boolean;
  onRetry: (messageId: string) => void;
  onEdit: (message: Unsent) => void;
};

/** What has been written, what is on its way, and a sign that the concierge is at work. */
export function MessageList({
  chat,
  history,
  unsentMessages,
  anchorMessageId,
  isAwaitingConcierge,
  onRetry,
  onEdit,
}: MessageListProps) {
  const senders = useFormatSenderLabel(useResidencyId());
  const { ratings, rate } = useRatings();
  const { messages } = history;
  // The oldest message shows only once the page before it has loaded: until then nobody knows whether it has
  // a date above it, and the list would jump when that goes.
  const first = history.hasOlderMessages ? 1 : 0;
  const items = conversationItems(messages.slice(first), unsentMessages, isAwaitingConcierge);
  const groupings = computeAllMessageGroupings(messages);

  const renderItem = ({ item, index }: { item: ConversationItem; index: number }) => {
    if (item.__typename === 'streaming') return <ChatMessage loading messageRole="ai" />;
    if (item.__typename === 'pending') {
      const { message, id } = item;
      return (
        <UnsentMessage
          message={message}
          onRetry={() => onRetry(id)}
          onEdit={() => onEdit(message)}
        />
      );
    }
    return (
      <ConversationMessage
        item={item}
        previousMessageDate={messages[first + index - 1]?.createdAt}
        grouping={groupings[first + index]}
        senders={senders}
        rating={ratings[item.id] ?? null}
        onRateMessage={rate}
      />
    );
  };

  return (
    <ChatList
      chat={chat}
      items={items}
      keyExtractor={({ id }) => id}
      renderItem={renderItem}
      extraData={renderItem}
      {...anchorOf(items, anchorMessageId)}
      onStartReached={history.loadMoreMessages}
    />
  );
}

/** How the resident likes the concierge's answers. Only the fact is reported, and nothing is kept. */
function useRatings() {
  const { trackCustomEvent } = useTrackCustomEvent();
  const [ratings, setRatings] = useState<Record<string, Rating>>({});
  const rate = (messageId: string, rating: Rating) => {
    setRatings((known) => ({ ...known, [messageId]: rating }));
    trackCustomEvent({
      customEventName: 'ai_response_rated',
      chatMessageUuid: messageId,
      userAction: rating ? 'checked' : 'unchecked',
    });
  };
  return { ratings, rate };
}
