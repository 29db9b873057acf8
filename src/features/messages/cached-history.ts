import type { Cache, Resolver } from '@urql/exchange-graphcache';
import { readDate } from '@/shared/localization/read-date';
import { Datadog } from '@/shared/monitoring/datadog';

type Page = {
  before?: unknown;
  after?: unknown;
  nodes: string[];
  startCursor: unknown;
  endCursor: unknown;
  hasPreviousPage: boolean;
};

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

const readPages = (cache: Cache, history: string): Page[] =>
  cache.inspectFields(history).flatMap(({ fieldName, fieldKey, arguments: args }) => {
    const page = fieldName === 'messages' && cache.resolve(history, fieldKey);
    if (!isKey(page)) return [];
    const pageInfo = cache.resolve(page, 'pageInfo') as string;
    return {
      before: args?.before,
      after: args?.after,
      nodes: keysIn(cache.resolve(page, 'nodes')),
      startCursor: cache.resolve(pageInfo, 'startCursor'),
      endCursor: cache.resolve(pageInfo, 'endCursor'),
      hasPreviousPage: cache.resolve(pageInfo, 'hasPreviousPage') === true,
    };
  });

/**
 * The newest page, and all pages that follow on from it without a gap. When the newest page was refreshed,
 * older pages may no longer join it: they are left out.
 */
function joinPages(pages: Page[]): Page[] {
  const newest = pages.find(({ before, after }) => !before && !after);
  if (!newest) return [];
  const joined = [newest];
  const find = (isNext: (page: Page) => boolean) =>
    pages.find((page) => page.nodes.length > 0 && !joined.includes(page) && isNext(page));
  const older = () => find(({ before }) => Boolean(before) && before === joined[0]?.startCursor);
  const newer = () => find(({ after }) => Boolean(after) && after === joined.at(-1)?.endCursor);
  for (let page = older(); page; page = older()) joined.unshift(page);
  for (let page = newer(); page; page = newer()) joined.push(page);
  return joined;
}

/** Whether the first time is the later one: as moments when both are, else as texts. */
function isLater(time: unknown, other: unknown) {
  const moments = [time, other].map((value) => readDate(value as string)?.getTime());
  const [moment, otherMoment] = moments;
  return moment !== undefined && otherMoment !== undefined
    ? moment > otherMoment
    : String(time) > String(other);
}

/**
 * The resident's messages that no page of the server holds yet. They are kept apart: written into a page, one
 * could stand before messages that were there first.
 */
function readOwnMessages(cache: Cache, history: string, known: string[]): string[] {
  const isUnknown = (message: string) => !known.includes(message);
  const end = known.at(-1);
  const endsAt = end && cache.resolve(end, 'createdAt');
  // When the server's messages are already newer than this one, it belongs to an older page.
  const isAfterEnd = (message: string) =>
    !endsAt || !isLater(endsAt, cache.resolve(message, 'createdAt'));
  const sent = keysIn(cache.resolve(history, 'sent')).filter(isUnknown).filter(isAfterEnd);
  const sending = keysIn(cache.resolve(history, 'sending')).filter(isUnknown);
  return [...new Set([...sent, ...sending])];
}

function readHistory(cache: Cache, history: string) {
  const pages = joinPages(readPages(cache, history));
  const received = [...new Set(pages.flatMap((page) => page.nodes))];
  const own = readOwnMessages(cache, history, received);
  return { pages, own, nodes: [...received, ...own] };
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
  const { pages, nodes } = readHistory(cache, info.parentKey);
  if (pages.length === 0) return undefined;
  if (!cache.resolve(info.parentKey, info.parentFieldKey)) info.partial = true;
  return {
    __typename: 'InboxMessageConnection',
    nodes,
    pageInfo: {
      __typename: 'PageInfo',
      hasPreviousPage: pages[0]?.hasPreviousPage,
      hasNextPage: false,
      startCursor: pages[0]?.startCursor,
      endCursor: pages.at(-1)?.endCursor,
    },
  };
};

/** The record whose field holds the later time. */
export function getFreshestData(
  cache: Cache,
  first: string | undefined,
  second: string | undefined,
  field = 'createdAt',
) {
  if (!first || !second) return first ?? second;
  const [firstTime, secondTime] = [cache.resolve(first, field), cache.resolve(second, field)];
  if (!firstTime) return second;
  return secondTime && isLater(secondTime, firstTime) ? second : first;
}

/** The newest message that is known, from the inbox or from the conversation itself. */
export const conversationLastMessageResolver: Resolver = (_parent, _args, cache, info) => {
  const stored = cache.resolve(info.parentKey, 'lastMessage') as string | null | undefined;
  const { residencyId } = info.variables;
  const conversationId = cache.resolve(info.parentKey, 'id');
  if (!conversationId || !residencyId || stored === null) return stored;
  try {
    const history = findHistory(cache, residencyId, conversationId);
    const newest = history && readHistory(cache, history).nodes.at(-1);
    return getFreshestData(cache, newest, stored);
  } catch (error) {
    Datadog.addError(new Error('Messages: conversationLastMessageResolver error'), {
      conversationId,
      residencyId,
    });
    if (error instanceof Error) Datadog.addError(error);
    return stored;
  }
};
