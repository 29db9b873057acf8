import type { Cache, Resolver, UpdateResolver } from '@urql/exchange-graphcache';
import { relayPagination } from '@urql/exchange-graphcache/extras';

const keysIn = (value: unknown): string[] =>
  Array.isArray(value) ? value.filter((key) => typeof key === 'string') : [];

/** Every conversation that a page has brought, in the server's order. */
export const readInboxOrder = (cache: Cache, inbox: string) =>
  keysIn(cache.resolve(inbox, 'order'));

const setInboxOrder = (cache: Cache, inbox: string, ...parts: string[][]) =>
  cache.link(inbox, 'order', [...new Set(parts.flat())]);

/**
 * A new conversation pushes another off the first page. That one may be on no page then, as the later
 * ones were loaded before, so the order is kept apart from the pages.
 */
export const conversationsUpdate: UpdateResolver = (_parent, args, cache, info) => {
  const page = cache.resolve(info.parentKey, info.parentFieldKey) as string;
  const conversations = keysIn(cache.resolve(page, 'nodes'));
  const known = readInboxOrder(cache, info.parentKey);
  if (args.after) return setInboxOrder(cache, info.parentKey, known, conversations);
  const pageInfo = cache.resolve(page, 'pageInfo') as string;
  const isWholeInbox = cache.resolve(pageInfo, 'hasNextPage') === false;
  return setInboxOrder(cache, info.parentKey, conversations, isWholeInbox ? [] : known);
};

const mergePages = relayPagination();

/** Any page of the inbox gives all conversations that are known. */
export const conversationsResolver: Resolver = (parent, args, cache, info) => {
  const merged = mergePages(parent, args, cache, info);
  return merged && { ...(merged as object), nodes: readInboxOrder(cache, info.parentKey) };
};

export function moveConversationToTop(cache: Cache, residencyId: string, conversationId: string) {
  const inbox = cache.resolve('Query', 'inboxConversations', { residencyId });
  const conversation = cache.keyOfEntity({ __typename: 'InboxConversation', id: conversationId });
  if (typeof inbox !== 'string' || !conversation) return;
  const order = readInboxOrder(cache, inbox);
  if (order.includes(conversation)) setInboxOrder(cache, inbox, [conversation], order);
}
