import { isAwaitingConcierge, type Waiting } from './conversation-items';
import { useConciergeWatchdog } from './use-concierge-watchdog';
import { useIsConciergeEnabled } from './use-is-concierge-enabled';
import { useIsConciergeSlow } from './use-is-concierge-slow';

type Conversation = Omit<Waiting, 'isConciergeEnabled'> & {
  conversationId: string;
  residencyId: string;
};

/** Whether the AI concierge owes an answer, and whether it takes so long that the resident can write on. */
export function useConcierge({ conversationId, residencyId, ...conversation }: Conversation) {
  const isConciergeEnabled = useIsConciergeEnabled();
  const isAwaiting = isAwaitingConcierge({ ...conversation, isConciergeEnabled });
  const isSlow = useIsConciergeSlow(isAwaiting, conversation.messages);
  useConciergeWatchdog({
    isAwaitingConcierge: isAwaiting,
    lastMessage: conversation.messages.at(-1),
    conversationId,
    residencyId,
  });
  return { isAwaiting, isSlow };
}
