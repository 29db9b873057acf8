import { isAwaitingConcierge, type Waiting } from './conversation-items';
import { useConciergeWatchdog } from './use-concierge-watchdog';
import { useIsConciergeEnabled } from './use-is-concierge-enabled';

type Conversation = Omit<Waiting, 'isConciergeEnabled'> & {
  conversationId: string;
  residencyId: string;
};

/** Whether the AI concierge owes an answer. Until it comes, nothing more can be sent. */
export function useConcierge({ conversationId, residencyId, ...conversation }: Conversation) {
  // Until that is known, the resident can write without waiting for an answer.
  const isConciergeEnabled = useIsConciergeEnabled() ?? false;
  const isAwaiting = isAwaitingConcierge({ ...conversation, isConciergeEnabled });
  useConciergeWatchdog({
    isAwaitingConcierge: isAwaiting,
    lastMessage: conversation.messages.at(-1),
    conversationId,
    residencyId,
  });
  return isAwaiting;
}
