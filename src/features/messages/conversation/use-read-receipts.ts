import { useIsFocused } from 'expo-router';
import { useCallback, useEffect, useState } from 'react';
import { useClient } from 'urql';
import { graphqlClientStore } from '@/shared/api/graphql-client-store';
import { createPauses } from '@/shared/platform/pauses';
import { updateReadStatusMutation, type InboxMessage } from '../documents';

/** Each conversation's latest receipt stops the one before. */
const latest = new Map<string, AbortController>();

/**
 * Tells the server up to which message of somebody else the resident has seen the conversation, also when they
 * leave it before that gets out.
 */
export function useReadReceipts(
  { residencyId, conversationId }: { residencyId: string; conversationId: string },
  messages: readonly InboxMessage[],
) {
  const client = useClient();
  const isFocused = useIsFocused();
  const [seenIds, setSeenIds] = useState<readonly string[]>([]);
  const seen = messages.filter(({ id }) => seenIds.includes(id));
  const messageId = seen.filter(({ sentBy }) => sentBy.role !== 'resident').at(-1)?.id;
  useEffect(() => {
    if (!isFocused || !messageId) return;
    const input = { residencyId, conversationId, messageId };
    const receipt = new AbortController();
    latest.get(conversationId)?.abort();
    latest.set(conversationId, receipt);
    const pause = createPauses();
    const sendReceipt = async () => {
      const { error } = await client.mutation(updateReadStatusMutation, { input }).toPromise();
      if (!error?.networkError) return;
      await pause(receipt.signal);
      const isSignedIn = graphqlClientStore.getState().client === client;
      if (isSignedIn && !receipt.signal.aborted) await sendReceipt();
    };
    void sendReceipt();
  }, [client, isFocused, residencyId, conversationId, messageId]);

  return {
    /** The newest message that was in sight, whoever wrote it. */
    lastSeenId: seen.at(-1)?.id,
    onSeen: useCallback((items: readonly { id: string }[]) => {
      const ids = items.map(({ id }) => id);
      setSeenIds((known) => [...new Set([...known, ...ids])]);
    }, []),
  };
}
