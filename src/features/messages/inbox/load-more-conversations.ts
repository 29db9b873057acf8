import type { Client, CombinedError } from 'urql';
import { GetConversations, type InboxConversations } from '../documents';

type Inbox = Pick<InboxConversations['conversations'], 'nodes' | 'pageInfo'>;
type Variables = { residencyId: string; first: number };

/**
 * Goes on from the end of what is known until there is more to show, or no more at all. Since others
 * got news meanwhile, a page may hold hardly any conversation that isn't shown already: so few wouldn't take
 * the list's end out of sight, and it doesn't ask again before it is scrolled.
 */
export async function loadMoreConversations(
  client: Client,
  variables: Variables,
  { nodes, pageInfo }: Inbox,
): Promise<{ error?: CombinedError }> {
  const enough = nodes.length + variables.first / 2;
  while (nodes.length < enough && pageInfo.hasNextPage && pageInfo.endCursor) {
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
