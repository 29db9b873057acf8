import { useCallback } from 'react';
import { useClient } from 'urql';
import { useAnswer } from '@/shared/api/use-answer';
import { useMorePages } from '@/shared/api/use-more-pages';
import { useQuery } from '@/shared/api/use-query';
import { isClientNetworkError } from '@/shared/errors/combined-error';
import { MessagesError } from '@/shared/errors/errors';
import { useResidencyId } from '@/shared/session/session-hooks';
import { MESSAGE_FETCH_LIMIT, messagesQuery, pollNewMessagesQuery } from '../documents';
import { isNewConvo, messagesOf } from '../inbox-message';

const neverAsked = { skipUpgrade: true };

/**
 * The messages of a conversation that are known, oldest first. One that the resident is about to start
 * has them in the cache alone.
 */
export function useMessageHistory(conversationId: string) {
  const client = useClient();
  const residencyId = useResidencyId();
  const isNew = isNewConvo(conversationId);
  const question = {
    query: messagesQuery,
    variables: { residencyId, conversationId, last: MESSAGE_FETCH_LIMIT },
  };
  const begun = useQuery({
    ...question,
    pause: !isNew,
    requestPolicy: 'cache-only',
    context: neverAsked,
  });
  const { data, isAsking, latestFailure, refresh } = useAnswer({
    ...question,
    pause: isNew,
    requestPolicy: 'cache-and-network',
    orThrow: MessagesError,
  });
  const history = isNew ? begun.data?.inboxMessages : data?.inboxMessages;
  const messages = messagesOf(history);
  const { hasPreviousPage, startCursor, endCursor } =
    history?.__typename === 'InboxMessages' ? history.messages.pageInfo : {};

  /** Asks for what came after the newest message. Gives false without an answer. */
  const fetchNewMessages = useCallback(async () => {
    if (!endCursor) return undefined;
    const { error } = await client
      .query(
        pollNewMessagesQuery,
        { residencyId, conversationId, first: MESSAGE_FETCH_LIMIT, after: endCursor },
        { requestPolicy: 'network-only' },
      )
      .toPromise();
    // Something in the answer got lost, and the next question begins after it: the latest page brings it.
    if (error?.graphQLErrors.some(({ path = [] }) => path.length > 1)) void refresh();
    return !error;
  }, [client, residencyId, conversationId, endCursor, refresh]);

  // Without a network, the wish for older messages waits until the newest ones are there.
  const { loadMore } = useMorePages(
    hasPreviousPage && !isAsking && !isClientNetworkError(latestFailure)
      ? () =>
          client.query(messagesQuery, { ...question.variables, before: startCursor }).toPromise()
      : undefined,
  );

  return {
    isLoading: !history && !isNew,
    messages,
    hasOlderMessages: hasPreviousPage === true,
    isStreaming: history?.__typename === 'InboxMessages' && history.streaming,
    fetchNewMessages,
    loadMoreMessages: loadMore,
  };
}
