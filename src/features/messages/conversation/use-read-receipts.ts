import { useEffect } from 'react';
import { useClient } from 'urql';
import { updateReadStatusMutation, type InboxMessage } from '../documents';

/** Tells the server that the resident has seen the newest message, when somebody else has written it. */
export function useReadReceipts(
  { residencyId, conversationId }: { residencyId: string; conversationId: string },
  messages: readonly InboxMessage[],
) {
  const client = useClient();
  const newest = messages.at(-1);
  const messageId = newest?.sentBy?.role === 'resident' ? undefined : newest?.id;
  useEffect(() => {
    if (!messageId) return;
    const input = { residencyId, conversationId, messageId };
    void client.mutation(updateReadStatusMutation, { input }).toPromise();
  }, [client, residencyId, conversationId, messageId]);
}
