import type { Cache, Resolver, UpdateResolver } from '@urql/exchange-graphcache';
import { readDate } from '@/shared/localization/read-date';
import { Datadog } from '@/shared/monitoring/datadog';

const isKey = (value: unknown) => typeof value === 'string';
const keysIn = (value: unknown): string[] => (Array.isArray(value) ? value.filter(isKey) : []);

const findHistory = (cache: Cache, residencyId: unknown, conversationId: unknown) => {
  const history = cache.resolve('Query', 'inboxMessages', {
    residencyId: residencyId as string,
    conversationId: conversationId as string,
  });
  const isHistory = isKey(history) && cache.resolve(history, '__typename') === 'InboxMessages';
  return isHistory ? history : undefined;
};

function readPage(cache: Cache, page: unknown) {
  if (!isKey(page)) return undefined;
  const pageInfo = cache.resolve(page, 'pageInfo') as string;
  return {
    messages: keysIn(cache.resolve(page, 'nodes')),
    startCursor: cache.resolve(pageInfo, 'startCursor'),
    endCursor: cache.resolve(pageInfo, 'endCursor'),
    hasPreviousPage: cache.resolve(pageInfo, 'hasPreviousPage') === true,
  };
}

/**
 * Each page joins what is known, so that whoever reads far up stays there when the newest page is asked for
 * again. Only when all of that is new may messages be missing before it: then the history begins with it.
 */
export const messagesUpdate: UpdateResolver = (_parent, { before, after }, cache, info) => {
  const history = info.parentKey;
  const pageKey = cache.resolve(history, info.parentFieldKey) as string;
  const { messages } = readPage(cache, pageKey)!;
  const known = keysIn(cache.resolve(history, 'received'));
  const join = (received: string[], ...ends: ('oldestPage' | 'newestPage')[]) => {
    cache.link(history, 'received', [...new Set(received)]);
    for (const end of ends) cache.link(history, end, pageKey);
  };
  const cursorAt = (end: string, cursor: 'startCursor' | 'endCursor') =>
    readPage(cache, cache.resolve(history, end))?.[cursor];

  if (before) {
    if (before === cursorAt('oldestPage', 'startCursor'))
      join([...messages, ...known], 'oldestPage');
  } else if (after) {
    const isNext = messages.length > 0 && after === cursorAt('newestPage', 'endCursor');
    if (isNext) join([...known, ...messages], 'newestPage');
  } else if (messages.some((message) => known.includes(message))) {
    // Both may lack what the server couldn't tell for a while: that has its place after the one before it.
    const rest = [...messages];
    const inOrder = known.flatMap((message) => [
      ...rest.splice(0, rest.indexOf(message) + 1),
      message,
    ]);
    join([...inOrder, ...rest], 'newestPage');
  } else if (messages.length > 0 || known.length === 0) {
    join(messages, 'oldestPage', 'newestPage');
  }
};

/**
 * The resident's messages that no page of the server holds yet. They are kept apart: written into a page, one
 * could stand before messages that were there first.
 */
function readOwnMessages(cache: Cache, history: string, known: string[]): string[] {
  const isUnknown = (message: string) => !known.includes(message);
  const timeOf = (message?: string) =>
    readDate(cache.resolve(message, 'createdAt') as string)?.getTime() ?? 0;
  // When the server's messages are already newer than this one, it belongs to an older page.
  const isAfterEnd = (message: string) => timeOf(message) >= timeOf(known.at(-1));
  const sent = keysIn(cache.resolve(history, 'sent')).filter(isUnknown).filter(isAfterEnd);
  const sending = keysIn(cache.resolve(history, 'sending')).filter(isUnknown);
  return [...new Set([...sent, ...sending])];
}

function readHistory(cache: Cache, history: string) {
  const received = keysIn(cache.resolve(history, 'received'));
  const own = readOwnMessages(cache, history, received);
  return { own, nodes: [...received, ...own] };
}

/** Shows a message that was sent at the end of its conversation, if that has been opened. */
export function addOwnMessage(
  cache: Cache,
  { residencyId, conversationId }: { residencyId: string; conversationId: string },
  message: string | null,
  isAnswered: boolean,
) {
  const history = findHistory(cache, residencyId, conversationId);
  if (!history || !message) return;
  const field = isAnswered ? 'sent' : 'sending';
  const { own } = readHistory(cache, history);
  const waiting = keysIn(cache.resolve(history, field)).filter((other) => own.includes(other));
  cache.link(history, field, [...new Set([...waiting, message])]);
}

/** Any page of a conversation's messages gives the whole history that is known. */
export const messagesResolver: Resolver = (_parent, args, cache, info) => {
  const history = info.parentKey;
  const oldest = readPage(cache, cache.resolve(history, 'oldestPage'));
  const newest = readPage(cache, cache.resolve(history, 'newestPage'));
  if (!oldest || !newest) return undefined;
  if (!cache.resolve(history, info.parentFieldKey)) info.partial = true;
  return {
    __typename: 'InboxMessageConnection',
    nodes: readHistory(cache, history).nodes,
    pageInfo: {
      __typename: 'PageInfo',
      hasPreviousPage: oldest.hasPreviousPage,
      hasNextPage: false,
      startCursor: oldest.startCursor,
      endCursor: newest.endCursor,
    },
  };
};

/** The newest message that is known, from the inbox or from the conversation itself. */
export const conversationLastMessageResolver: Resolver = (_parent, _args, cache, info) => {
  const stored = cache.resolve(info.parentKey, 'lastMessage') as string | null | undefined;
  const { residencyId } = info.variables;
  const conversationId = cache.resolve(info.parentKey, 'id');
  if (!conversationId || !residencyId || stored === null) return stored;
  try {
    const history = findHistory(cache, residencyId, conversationId);
    const known = history ? readHistory(cache, history).nodes : [];
    // What the inbox has brought and the conversation doesn't hold yet is newer, whatever the phone's clock says.
    return !stored || known.includes(stored) ? (known.at(-1) ?? stored) : stored;
  } catch (error) {
    Datadog.addError(new Error('Messages: conversationLastMessageResolver error'), {
      conversationId,
      residencyId,
    });
    if (error instanceof Error) Datadog.addError(error);
    return stored;
  }
};
