import type { Client, CombinedError } from 'urql';
import { GetConversations, type InboxConversations } from '../documents';

type Inbox = Pick<InboxConversations['conversations'], 'nodes' | 'pageInfo'>;
type Variables = { residencyId: string; first: number };

/**
 * Goes on from the end of what is known until there is more to show, or no more at all. Since others
 * got news meanwhile, a page may hold nothing but conversations that are shown already.
 */
export async function loadMoreConversations(
  client: Client,
  variables: Variables,
  { nodes, pageInfo }: Inbox,
): Promise<{ error?: CombinedError }> {
  const known = nodes.length;
  while (nodes.length === known && pageInfo.hasNextPage && pageInfo.endCursor) {
    const after = pageInfo.endCursor;
    const { data, error } = await client
      .query(GetConversations, { ...variables, after }, { requestPolicy: 'network-only' })
      .toPromise();
    const inbox = data?.inboxConversations;
    if (error || inbox?.__typename !== 'InboxConversations') return { error };
    ({ nodes, pageInfo } = inbox.conversations);
    if (pageInfo.endCursor === after) break;
  }
  return {};
}
