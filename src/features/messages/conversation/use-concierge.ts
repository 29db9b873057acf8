import { useEffect, useState } from 'react';
import { onReturn } from '@/shared/hooks/on-return';
import { readDate } from '@/shared/localization/read-date';
import { isAwaitingConcierge, type Waiting } from './conversation-items';
import { useConciergeWatchdog } from './use-concierge-watchdog';
import { useIsConciergeEnabled } from './use-is-concierge-enabled';

const GIVEN_UP_AFTER_MS = 5 * 60_000;

type Conversation = Omit<Waiting, 'isConciergeEnabled'> & {
  conversationId: string;
  residencyId: string;
};

/**
 * Whether the AI concierge owes an answer. Until it comes, nothing more can be sent. A question that was old when
 * the resident opened the conversation, or returned to it, gets none any more.
 */
export function useConcierge({ conversationId, residencyId, ...conversation }: Conversation) {
  // Until that is known, the resident can write without waiting for an answer.
  const isConciergeEnabled = useIsConciergeEnabled() ?? false;
  const isAwaiting = isAwaitingConcierge({ ...conversation, isConciergeEnabled });
  const lastMessage = conversation.messages.at(-1);
  const [openedAt, setOpenedAt] = useState(Date.now);
  useEffect(() => onReturn(() => setOpenedAt(Date.now())), []);
  const askedAt = readDate(lastMessage?.createdAt)?.getTime() ?? openedAt;
  useConciergeWatchdog({
    isAwaitingConcierge: isAwaiting,
    lastMessage,
    conversationId,
    residencyId,
  });
  return isAwaiting && openedAt - askedAt < GIVEN_UP_AFTER_MS;
}
