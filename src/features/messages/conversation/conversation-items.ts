import type { InboxMessage } from '../documents';
import type { PendingImage } from './outgoing-message';

/** Stands at the end when a message couldn't be sent. */
export type FailedItem = {
  __typename: 'pending';
  id: 'pending';
  text: string | null;
  images: readonly PendingImage[];
};
/** The concierge is at work. */
type WaitingItem = { __typename: 'streaming'; id: 'streaming' };
export type ConversationItem = InboxMessage | FailedItem | WaitingItem;

type ConversationState = {
  messages: readonly InboxMessage[];
  hasFailedMessage: boolean;
  failedText: string | null;
  failedImages: readonly PendingImage[];
  isStreaming: boolean;
  /** The home has a concierge that answers. */
  isConciergeEnabled: boolean;
};

/** Whether an answer of the concierge is on its way. A first question always gets one. */
export const isAwaitingConcierge = ({
  messages,
  hasFailedMessage,
  isStreaming,
  isConciergeEnabled,
}: ConversationState) =>
  isConciergeEnabled &&
  !hasFailedMessage &&
  messages.at(-1)?.sentBy.role === 'resident' &&
  (messages.length <= 1 || isStreaming);

export function conversationItems(state: ConversationState): ConversationItem[] {
  const { messages, hasFailedMessage, failedText: text, failedImages: images } = state;
  const items: ConversationItem[] = [...messages];
  if (hasFailedMessage && (text || images.length > 0)) {
    items.push({ __typename: 'pending', id: 'pending', text, images });
  }
  if (isAwaitingConcierge(state)) items.push({ __typename: 'streaming', id: 'streaming' });
  return items;
}

/**
 * Which item stands at the top when the list is at its end: the message just sent, so that the answer
 * has room under it.
 */
export function anchorOf(items: readonly ConversationItem[], anchorMessageId: string | undefined) {
  if (!anchorMessageId) return { anchorIndex: 0, anchorOffset: 0 };
  const index = items.findIndex(({ id }) => id === anchorMessageId);
  const anchorIndex = Math.max(0, index >= 0 ? index : items.length - 1);
  return { anchorIndex, anchorOffset: anchorIndex > 0 ? 16 : 0 };
}
