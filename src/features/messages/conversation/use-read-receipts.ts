import { useEffect } from 'react';
import { useClient } from 'urql';
import { updateReadStatusMutation, type InboxMessage } from '../documents';
import { isNewConvo } from '../inbox-message';

type Reading = {
  residencyId: string;
  conversationId: string;
  lastMessage: InboxMessage | undefined;
};

/** Tells the server, once for each newest message of somebody else, that the resident has seen it. */
export function useReadReceipts({ residencyId, conversationId, lastMessage }: Reading) {
  const client = useClient();
  const messageId = lastMessage?.id;
  const role = lastMessage?.sentBy.role;
  useEffect(() => {
    if (isNewConvo(conversationId) || !messageId || role === 'resident') return;
    const input = { residencyId, conversationId, messageId };
    void client.mutation(updateReadStatusMutation, { input }).toPromise();
  }, [client, residencyId, conversationId, messageId, role]);
}
