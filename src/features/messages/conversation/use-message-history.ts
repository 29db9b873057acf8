import { useCallback, useEffect, useRef } from 'react';
import { useClient } from 'urql';
import { useQuery } from '@/shared/api/use-query';
import { useResidencyId } from '@/shared/session/session-hooks';
import { answeredInTime } from '../answered-in-time';
import { MESSAGE_FETCH_LIMIT, messagesQuery, pollNewMessagesQuery } from '../documents';
import { isNewConvo, messagesOf } from '../inbox-message';
import { throwMessagesError } from '../throw-messages-error';
import { useLastAnswer } from '../use-last-answer';

const neverAsked = { skipUpgrade: true };

/**
 * The messages of a conversation that are known, oldest first. One that the resident is about to start
 * has them in the cache alone.
 */
export function useMessageHistory(conversationId: string) {
  const client = useClient();
  const residencyId = useResidencyId();
  const isNew = isNewConvo(conversationId);
  const [{ data, error, fetching, stale }, refresh] = useQuery({
    query: messagesQuery,
    variables: { residencyId, conversationId, last: MESSAGE_FETCH_LIMIT },
    requestPolicy: isNew ? 'cache-only' : 'cache-and-network',
    context: isNew ? neverAsked : answeredInTime,
  });
  // When a first message fails, it goes, and nothing is left of the conversation.
  const lastAnswer = useLastAnswer(data, `${residencyId} ${conversationId}`);
  const history = (isNew ? data : lastAnswer)?.inboxMessages;
  throwMessagesError(error, history);

  const pageInfo = history?.messages.pageInfo;
  const endCursor = pageInfo?.endCursor;
  const hasFailed = error !== undefined;

  /**
   * Asks for what came after the newest message, or once more for what couldn't be had. Gives the whole
   * history with it.
   */
  const fetchNewMessages = useCallback(async () => {
    if (!endCursor) {
      if (hasFailed) refresh({ requestPolicy: 'network-only' });
      return [];
    }
    const { data: newer } = await client
      .query(
        pollNewMessagesQuery,
        { residencyId, conversationId, first: MESSAGE_FETCH_LIMIT, after: endCursor },
        { requestPolicy: 'network-only', ...answeredInTime },
      )
      .toPromise();
    return messagesOf(newer?.inboxMessages);
  }, [client, residencyId, conversationId, endCursor, hasFailed, refresh]);

  const loadMoreMessages = useOlderPages(
    !isNew && !fetching && !stale && pageInfo?.hasPreviousPage === true,
    () =>
      client
        .query(
          messagesQuery,
          {
            residencyId,
            conversationId,
            last: MESSAGE_FETCH_LIMIT,
            before: pageInfo?.startCursor,
          },
          answeredInTime,
        )
        .toPromise(),
  );

  return {
    isLoading: !history && !isNew,
    messages: messagesOf(history),
    isStreaming: history?.streaming ?? false,
    fetchNewMessages,
    loadMoreMessages,
  };
}

/** One page at a time. One that is wished for too early comes as soon as it can. */
function useOlderPages(isReady: boolean, load: () => Promise<unknown>) {
  const isWished = useRef(false);
  const isLoading = useRef(false);

  const loadMoreMessages = async () => {
    isWished.current = !isReady;
    if (!isReady || isLoading.current) return;
    isLoading.current = true;
    await load();
    isLoading.current = false;
  };

  useEffect(() => {
    if (isReady && isWished.current) void loadMoreMessages();
  });
  return loadMoreMessages;
}
