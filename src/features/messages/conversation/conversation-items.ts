import type { InboxMessage } from '../documents';
import type { FailedMessage } from './use-send-message';

/** Stands at the end when a message couldn't be sent. */
type FailedItem = { __typename: 'pending'; id: 'pending'; message: FailedMessage };
/** The concierge is at work. */
type WaitingItem = { __typename: 'streaming'; id: 'streaming' };
export type ConversationItem = InboxMessage | FailedItem | WaitingItem;

type Waiting = {
  messages: readonly InboxMessage[];
  failedMessage: FailedMessage | null;
  isStreaming: boolean;
  /** The home has a concierge that answers. */
  isConciergeEnabled: boolean;
};

/** Whether an answer of the concierge is on its way. A first question always gets one. */
export const isAwaitingConcierge = ({
  messages,
  failedMessage,
  isStreaming,
  isConciergeEnabled,
}: Waiting) =>
  isConciergeEnabled &&
  !failedMessage &&
  messages.at(-1)?.sentBy.role === 'resident' &&
  (messages.length <= 1 || isStreaming);

export function conversationItems(
  messages: readonly InboxMessage[],
  message: FailedMessage | null,
  isAwaiting: boolean,
): ConversationItem[] {
  const items: ConversationItem[] = [...messages];
  if (message && (message.text || message.pendingImages.length > 0)) {
    items.push({ __typename: 'pending', id: 'pending', message });
  }
  if (isAwaiting) items.push({ __typename: 'streaming', id: 'streaming' });
  return items;
}

/** A message keeps its place in the list while it fails and is sent again. */
export const keyOf = (item: ConversationItem) =>
  item.__typename === 'pending' ? item.message.id : item.id;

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
