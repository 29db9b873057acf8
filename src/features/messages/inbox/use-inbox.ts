import { useFocusEffect } from '@/shared/navigation/use-focus-effect';
import { useCallback, useRef, useState } from 'react';
import { useClient } from 'urql';
import { useQuery } from '@/shared/api/use-query';
import { useFocusedInterval } from '@/shared/hooks/use-focused-interval';
import { useResidencyId } from '@/shared/session/session-hooks';
import { answeredInTime } from '../answered-in-time';
import { CONVERSATION_FETCH_LIMIT, GetConversations } from '../documents';
import { throwMessagesError } from '../throw-messages-error';
import { useLastAnswer } from '../use-last-answer';

const REFRESH_INTERVAL_MS = 5500;

/** The resident's conversations as far as they are loaded; `conversations` is missing until they are. */
export function useInbox() {
  const client = useClient();
  const residencyId = useResidencyId();
  const variables = { residencyId, first: CONVERSATION_FETCH_LIMIT };
  const [{ data, error, fetching, stale }, execute] = useQuery({
    query: GetConversations,
    variables,
    requestPolicy: 'cache-and-network',
    context: answeredInTime,
  });
  const refresh = useCallback(() => execute({ requestPolicy: 'network-only' }), [execute]);
  useFocusEffect(refresh);
  useFocusedInterval({ callback: refresh, intervalMs: REFRESH_INTERVAL_MS });

  const inbox = useLastAnswer(data, residencyId)?.inboxConversations;
  throwMessagesError(error, inbox);
  const conversations = inbox?.conversations.nodes.filter((node) => node !== null);
  const pageInfo = inbox?.conversations.pageInfo;

  // Set at once: the list may ask several times before it is drawn again.
  const isBusy = useRef(false);
  const [isLoadingMore, setIsLoadingMore] = useState(false);
  const loadMore = async () => {
    if (isBusy.current || !pageInfo?.hasNextPage || !pageInfo.endCursor) return;
    isBusy.current = true;
    setIsLoadingMore(true);
    const next = { ...variables, after: pageInfo.endCursor };
    await client.query(GetConversations, next, answeredInTime).toPromise();
    isBusy.current = false;
    setIsLoadingMore(false);
  };

  const isUpToDate = !fetching && !stale && !error;
  return {
    conversations,
    /** The server itself says that there is no conversation. */
    isEmpty: isUpToDate && conversations?.length === 0,
    isLoadingMore: isLoadingMore && pageInfo?.hasNextPage === true,
    loadMore,
  };
}
