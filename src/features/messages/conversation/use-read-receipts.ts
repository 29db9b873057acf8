import { useIsFocused } from 'expo-router';
import { useCallback, useEffect, useState } from 'react';
import { useClient } from 'urql';
import { updateReadStatusMutation, type InboxMessage } from '../documents';
import type { ConversationItem } from './conversation-items';

const newestOf = (messages: readonly InboxMessage[], known: InboxMessage | undefined) =>
  messages.reduce((newest, message) => {
    return newest && newest.createdAt >= message.createdAt ? newest : message;
  }, known);

/** Tells the server up to which message of somebody else the resident has seen the conversation. */
export function useReadReceipts(about: { residencyId: string; conversationId: string }) {
  const { residencyId, conversationId } = about;
  const client = useClient();
  const isFocused = useIsFocused();
  const [lastSeen, setLastSeen] = useState<InboxMessage>();
  const [lastRead, setLastRead] = useState<InboxMessage>();
  const messageId = lastRead?.id;
  useEffect(() => {
    if (!isFocused || !messageId) return;
    const input = { residencyId, conversationId, messageId };
    void client.mutation(updateReadStatusMutation, { input }).toPromise();
  }, [client, isFocused, residencyId, conversationId, messageId]);

  return {
    /** The newest message that was in sight, whoever wrote it. */
    lastSeenId: lastSeen?.id,
    onSeen: useCallback((items: readonly ConversationItem[]) => {
      const messages = items.filter((item) => 'createdAt' in item);
      const ofOthers = messages.filter(({ sentBy }) => sentBy.role !== 'resident');
      setLastSeen((known) => newestOf(messages, known));
      setLastRead((known) => newestOf(ofOthers, known));
    }, []),
  };
}
