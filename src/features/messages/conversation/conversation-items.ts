import type { InboxMessage } from '../documents';
import type { UnsentMessage } from './use-send-message';

/** Stands at the end until the history holds it. */
type UnsentItem = { __typename: 'pending'; id: string; message: UnsentMessage };
/** The concierge is at work. */
type WaitingItem = { __typename: 'streaming'; id: 'streaming' };
export type ConversationItem = InboxMessage | UnsentItem | WaitingItem;

export type Waiting = {
  messages: readonly InboxMessage[];
  unsentMessages: readonly UnsentMessage[];
  isStreaming: boolean;
  /** The home has a concierge that answers. */
  isConciergeEnabled: boolean;
};

/** Whether an answer of the concierge is on its way. A first question always gets one. */
export const isAwaitingConcierge = ({
  messages,
  unsentMessages,
  isStreaming,
  isConciergeEnabled,
}: Waiting) =>
  isConciergeEnabled &&
  unsentMessages.length === 0 &&
  messages.at(-1)?.sentBy?.role === 'resident' &&
  (messages.length <= 1 || isStreaming);

export function conversationItems(
  messages: readonly InboxMessage[],
  unsentMessages: readonly UnsentMessage[],
  isAwaiting: boolean,
): ConversationItem[] {
  const items: ConversationItem[] = [
    ...messages,
    ...unsentMessages.map((message) => ({
      __typename: 'pending' as const,
      id: message.id,
      message,
    })),
  ];
  if (isAwaiting) items.push({ __typename: 'streaming', id: 'streaming' });
  return items;
}

/**
 * Which item stands at the top when the list is at its end: the message that the resident has sent last, so
 * that the answer has room under it.
 */
export function anchorOf(items: readonly ConversationItem[], anchorMessageId: string | undefined) {
  const index = items.findIndex(({ id }) => id === anchorMessageId);
  const last = Math.max(0, items.length - 1);
  const anchorIndex = anchorMessageId === undefined ? 0 : index === -1 ? last : index;
  return { anchorIndex, anchorOffset: anchorIndex > 0 ? 16 : 0 };
}
