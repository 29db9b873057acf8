import { useCallback } from 'react';
import { useClient } from 'urql';
import { useAnswer } from '@/shared/api/use-answer';
import { useMorePages } from '@/shared/api/use-more-pages';
import { useQuery } from '@/shared/api/use-query';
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
  const { data, isCurrent } = useAnswer({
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
    return !error;
  }, [client, residencyId, conversationId, endCursor]);

  const { loadMore } = useMorePages(
    isCurrent && hasPreviousPage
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
