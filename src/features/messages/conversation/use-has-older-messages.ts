import { useQuery } from '@/shared/api/use-query';
import { useResidencyId } from '@/shared/session/session-hooks';
import { MESSAGE_FETCH_LIMIT, messagesQuery } from '../documents';

const neverAsked = { skipUpgrade: true };

/** Whether the server has messages from before those that are known. */
export function useHasOlderMessages(conversationId: string) {
  const residencyId = useResidencyId();
  const [{ data }] = useQuery({
    query: messagesQuery,
    variables: { residencyId, conversationId, last: MESSAGE_FETCH_LIMIT },
    requestPolicy: 'cache-only',
    context: neverAsked,
  });
  const history = data?.inboxMessages;
  return history?.__typename === 'InboxMessages' && history.messages.pageInfo.hasPreviousPage;
}
