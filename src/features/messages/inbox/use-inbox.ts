import { useDeferredValue } from 'react';
import { useClient } from 'urql';
import { useAnswer } from '@/shared/api/use-answer';
import { useMorePages } from '@/shared/api/use-more-pages';
import { MessagesError } from '@/shared/errors/errors';
import { useResidencyId } from '@/shared/session/session-hooks';
import { CONVERSATION_FETCH_LIMIT, GetConversations } from '../documents';

const REFRESH_INTERVAL_MS = 5500;

/** The resident's conversations as far as they are loaded; `conversations` is missing until they are. */
export function useInbox() {
  const client = useClient();
  const variables = { residencyId: useResidencyId(), first: CONVERSATION_FETCH_LIMIT };
  const { data, isCurrent } = useAnswer({
    query: GetConversations,
    variables,
    requestPolicy: 'cache-and-network',
    asksOnFocus: true,
    pollMs: REFRESH_INTERVAL_MS,
    orThrow: MessagesError,
  });
  const inbox = data?.inboxConversations.conversations;
  const conversations = inbox?.nodes.filter((node) => node !== null);

  const { hasNextPage = false, endCursor: after } = inbox?.pageInfo ?? {};
  const { loadMore, isLoadingMore } = useMorePages(
    hasNextPage && after
      ? () =>
          client
            .query(GetConversations, { ...variables, after }, { requestPolicy: 'network-only' })
            .toPromise()
      : undefined,
  );
  return {
    conversations,
    /** The server itself says that there is no conversation. */
    isEmpty: isCurrent && conversations?.length === 0,
    /** Ends a moment after there are more: a list that got shorter first would scroll up. */
    isLoadingMore: useDeferredValue(isLoadingMore && hasNextPage),
    loadMore,
  };
}
