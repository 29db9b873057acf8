/*
 * Tests what the messages cache makes of pages, polls and mutations, using a urql client on a
 * sandbox server. page, poll and inboxPage go to the network, while readHistory and readInbox look
 * into the cache alone, so what they show is the cache's own work of joining and ordering. write
 * adds messages on the server without the client's knowledge, and send goes through the client as
 * the resident does. The helpers share one client variable, which is set anew before each test.
 */
import { waitFor } from '@testing-library/react-native';
import type { Client } from 'urql';
import { provideCacheEntries } from '@/shared/api/cache-entries';
import { signedInClient } from '@/shared/session/testing/signed-in-client';
import { testSandbox } from '../../../sandbox/testing/test-sandbox';
import { messagesCache } from './cache';
import {
  createConversation,
  GetConversations,
  messagesQuery,
  pollNewMessagesQuery,
  sendMessage,
  updateReadStatusMutation,
} from './documents';

const residencyId = 'residency-living-in';
const conversationId = 'conversation-living-in-2'; // 60 messages
const lastSeeded = `${conversationId}-message-60`;
const fresh = { requestPolicy: 'network-only' } as const;
const cached = { requestPolicy: 'cache-only', skipUpgrade: true } as const;

const sandbox = testSandbox();
let client: Client;
// The cache entries are provided before the client is made, and afterEach takes them away again so
// that they don't stay for later tests.
beforeEach(async () => {
  provideCacheEntries(() => [messagesCache]);
  ({ client } = await signedInClient(sandbox));
});
afterEach(() => provideCacheEntries(() => []));

/**
 * Without before this asks for the newest 15 messages, and with it for the 15 that come ahead of
 * that cursor.
 */
const page = (more: { before?: string; conversationId?: string } = {}) =>
  client
    .query(messagesQuery, { residencyId, conversationId, last: 15, ...more }, fresh)
    .toPromise();
/**
 * Goes forward from the cursor, with at most 15 messages, where page goes backward from the end.
 */
const poll = (after: string) =>
  client
    .query(pollNewMessagesQuery, { residencyId, conversationId, first: 15, after }, fresh)
    .toPromise();
const inboxPage = (after?: string) =>
  client.query(GetConversations, { residencyId, first: 10, after }, fresh).toPromise();

/**
 * The variables name no cursor, and still the joined history is expected, not just the last page
 * that came. Undefined means that the cache can't answer or holds another type of answer.
 */
const readHistory = (id = conversationId) => {
  const variables = { residencyId, conversationId: id, last: 15 };
  const answer = client.readQuery(messagesQuery, variables, cached)?.data?.inboxMessages;
  return answer?.__typename === 'InboxMessages' ? answer.messages : undefined;
};
/** The ends of the messages' ids: "message-46" is 46. */
const idsOf = (id?: string) =>
  readHistory(id)?.nodes.map((message) => message?.id.replace(`${conversationId}-message-`, ''));
/**
 * Both ends are included: numbers(31, 33) gives '31', '32' and '33', as texts, because they are
 * compared with the ends of ids.
 */
const numbers = (from: number, to: number) =>
  Array.from({ length: to - from + 1 }, (_, index) => String(from + index));

const readInbox = () => {
  const variables = { residencyId, first: 10 };
  const answer = client.readQuery(GetConversations, variables, cached)?.data?.inboxConversations;
  return answer?.__typename === 'InboxConversations' ? answer : undefined;
};
const placesInInbox = () =>
  readInbox()?.conversations.nodes.map((node) => node?.id.replace('conversation-living-in-', ''));

let written = 0;
/** The manager writes while the resident doesn't look: a while ago, unless told otherwise. */
const write = (ids: string[], { to = conversationId, at = Date.now() - 60_000 } = {}) =>
  sandbox.patchState('Living in', {
    conversations: {
      [to]: {
        messages: Object.fromEntries(
          ids.map((id) => {
            // Each message is dated a millisecond further on, so those written in one call have
            // rising times in the order of their ids.
            const createdAt = new Date(at + ++written).toISOString();
            return [id, { id, createdAt, from: 'property_manager', text: id }];
          }),
        ),
      },
    },
  });
/**
 * The sender chooses the id, so the message shown at once and the one the server confirms can be
 * recognised as the same.
 */
const send = (id: string, to = conversationId) => {
  const message = { textMessage: { text: id } };
  const input = { id, conversationId: to, residencyId, message };
  return client.mutation(sendMessage, { input }).toPromise();
};

describe('history', () => {
  it('joins older, newest and polled pages, and leaves behind what a new start cuts off', async () => {
    await page();
    // The first page holds 46 to 60, and its start cursor brings 31 to 45.
    await page({ before: readHistory()?.pageInfo.startCursor ?? '' });
    await write(['later']);
    await poll(lastSeeded);
    expect(idsOf()).toEqual([...numbers(31, 60), 'later']);
    expect(readHistory()?.pageInfo).toMatchObject({ hasPreviousPage: true, endCursor: 'later' });

    // Nothing was missed: what is known stays.
    await write(['much-later-1', 'much-later-2']);
    await poll('later');
    expect(idsOf()?.slice(-3)).toEqual(['later', 'much-later-1', 'much-later-2']);

    // Whoever reads far up stays there when the newest page is asked for again.
    await write(['latest']);
    // The newest 15 are now 50 to 60 and the four written since. They overlap with what is known,
    // so the older messages stay in front of them.
    await page();
    expect(idsOf()).toEqual([
      ...numbers(31, 60),
      ...['later', 'much-later-1', 'much-later-2', 'latest'],
    ]);
    await page({ before: readHistory()?.pageInfo.startCursor ?? '' });
    expect(idsOf()?.[0]).toBe('16');

    // These 40 messages are more than a page. The newest 15, 125 to 139, don't touch the known
    // ones, and joining them would hide the gap, so the history starts anew. The next older page
    // then extends it back to 110.
    const missed = numbers(100, 139);
    await write(missed);
    await page();
    expect(idsOf()).toEqual(missed.slice(-15));
    await page({ before: readHistory()?.pageInfo.startCursor ?? '' });
    expect(idsOf()).toEqual(missed.slice(-30));
  });

  const field = 'inboxMessages.messages.nodes.createdAt';
  const lost = { field, answer: { error: 'INTERNAL_ERROR' } } as const;

  it('has a message that got lost at first in its place', async () => {
    // The one error meets the first message of the page, 46, which is then unreadable. The older
    // page still ends at 45, because the start cursor remains that of 46.
    await sandbox.answer({ ...lost, times: 1 });
    await page();
    await page({ before: readHistory()?.pageInfo.startCursor ?? '' });
    expect(idsOf()).toEqual([...numbers(31, 45), ...numbers(47, 60)]);
    // The newest page is readable now, and 46 has to go between 45 and 47, not to the end.
    await page();
    expect(idsOf()).toEqual(numbers(31, 60));
  });

  it('keeps the place of a message that gets lost later', async () => {
    await page();
    await write(['latest']);
    // The last but one of the page.
    await sandbox.answer({ field, times: 13 });
    // The page now consists of 47 to 60 and 'latest'. The rule above leaves 13 values as they are,
    // so the error meets the 14th, which is 60. That message is known from the first page and has
    // to stay ahead of 'latest'.
    await sandbox.answer({ ...lost, times: 1 });
    await page();
    expect(idsOf()).toEqual([...numbers(46, 60), 'latest']);
  });

  it('stays when nothing of the latest page can be read', async () => {
    await page();
    // Without times the error meets each message of the page. An answer with nothing readable
    // mustn't be taken for a new start, which would empty the history.
    await sandbox.answer(lost);
    await page();
    expect(idsOf()).toEqual(numbers(46, 60));
  });

  it('shows a sent message at once, once, and where the server puts it', async () => {
    await page();
    // The delay keeps the answer back while the next check looks at the message that the cache
    // shows in advance.
    await sandbox.answer({ field: 'inboxSendMessage', delay: 100, times: 1 });
    const answer = send('mine');
    expect(idsOf()?.slice(-2)).toEqual(['60', 'mine']);
    await answer;
    expect(idsOf()?.slice(-2)).toEqual(['60', 'mine']);

    // The manager was faster, which only the next poll tells.
    await write(['faster']);
    // write dates its message a minute back, so the server has it before 'mine'. The poll asks
    // again from 60 and brings both, and their order has to replace the one shown so far.
    await poll(lastSeeded);
    expect(idsOf()?.slice(-3)).toEqual(['60', 'faster', 'mine']);
  });

  it('holds no message back for a read receipt that is still on its way', async () => {
    await page();
    await sandbox.answer({ field: 'updateConversationReadStatus', delay: 500 });
    let isRead = false;
    const input = { residencyId, conversationId, messageId: lastSeeded };
    const receipt = client
      .mutation(updateReadStatusMutation, { input })
      .toPromise()
      .then(() => (isRead = true));
    // The receipt takes 500 ms. If the answer to this message had to wait for it, isRead would
    // already be true on the next line.
    await send('mine');
    expect(isRead).toBe(false);
    expect(idsOf()?.at(-1)).toBe('mine');
    await receipt;
  });

  it.each(['GenericProblem', 'NotFoundProblem'])(
    'takes a message back that is answered with a %s',
    async (problem) => {
      await page();
      await sandbox.answer({ field: 'inboxSendMessage', answer: { problem }, times: 1 });
      await send('refused');
      expect(idsOf()?.at(-1)).toBe('60');
    },
  );

  it('begins with the first message of an empty conversation, and the newest page brings its answer', async () => {
    const to = 'empty';
    const conversation = { id: to, residencyId, title: to, streaming: false, messages: {} };
    await sandbox.patchState('Living in', { conversations: { [to]: conversation } });
    await page({ conversationId: to });
    expect(idsOf(to)).toEqual([]);
    await send('question', to);
    // The sent message doesn't move the end cursor, which stays null as in the server's empty
    // page.
    expect(readHistory(to)).toMatchObject({
      nodes: [{ id: 'question' }],
      pageInfo: { endCursor: null },
    });
    // Dated now and not a minute back, or the answer would come before the question.
    await write(['answer'], { to, at: Date.now() });
    await page({ conversationId: to });
    expect(idsOf(to)).toEqual(['question', 'answer']);
  });

  it('keeps a message that is sent while a refresh from before it is still on its way', async () => {
    await page();
    const missed = numbers(200, 220);
    await write(missed);
    // The second client fetches the page as it is before 'quick' exists. The sandbox then plays
    // this old answer to the first client 100 ms late, after the message has been sent.
    const { client: elsewhere } = await signedInClient(sandbox);
    const variables = { residencyId, conversationId, last: 15 };
    const { data } = await elsewhere.query(messagesQuery, variables).toPromise();
    const answer = { data: data?.inboxMessages };
    await sandbox.answer({ field: 'inboxMessages', delay: 100, answer });
    // As a screen does, which goes on listening.
    const refresh = client.query(messagesQuery, variables, fresh).subscribe(() => {});
    await send('quick');
    expect(idsOf()?.at(-1)).toBe('quick');
    // Of the 21 missed messages the page has 206 to 220, which start the history anew. 'quick'
    // isn't in that answer and must survive the new start, at the end.
    await waitFor(() => expect(idsOf()).toEqual([...missed.slice(-15), 'quick']));
    refresh.unsubscribe();
  });
});

describe('new conversation', () => {
  const create = (id: string) => {
    const initialMessage = { textMessage: { text: 'Where are the keys?' } };
    const input = { residencyId, initialMessageId: id, initialMessage };
    return client.mutation(createConversation, { input }).toPromise();
  };

  it('shows its first message before it exists, and in the real one before anybody has asked', async () => {
    await inboxPage();
    await sandbox.answer({ field: 'createConversation', delay: 50, times: 1 });
    const answer = create('first');
    // Until the server has given the conversation an id, its history is found under 'new'.
    expect(idsOf('new')).toEqual(['first']);
    expect(readInbox()).toBeDefined();
    const { data } = await answer;
    const created = data?.createConversation;
    // With the answer the provisional conversation goes, and the message has to be in the history
    // of the real id, although no page of that conversation has been fetched.
    expect(idsOf('new')).toBeUndefined();
    expect(created?.__typename === 'InboxConversation' && idsOf(created.id)).toEqual(['first']);
    const lastMessage = () => readInbox()?.conversations.nodes[0]?.lastMessage?.id;
    expect(lastMessage()).toBe('first');
    await inboxPage();
    expect(lastMessage()).toBe('first');
    // The phone's clock is ahead.
    const to = created?.__typename === 'InboxConversation' ? created.id : '';
    await write(['answer'], { to, at: Date.now() - 10 });
    await inboxPage();
    expect(lastMessage()).toBe('answer');
  });

  it('leaves nothing behind when it is refused, and never asks the server for it', async () => {
    // This client also tells which requests it has made. The shared variable is set to it so that
    // create writes into the same cache that the subscription below watches.
    const { client: screen, requestsFor } = await signedInClient(sandbox);
    client = screen;
    const variables = { residencyId, conversationId: 'new', last: 15 };
    const shown: unknown[] = [];
    const { unsubscribe } = client
      .query(messagesQuery, variables, cached)
      .subscribe(({ data }) => shown.push(data?.inboxMessages.__typename));
    const problem = { problem: 'GenericProblem' };
    await sandbox.answer({ field: 'createConversation', delay: 50, answer: problem });
    await create('first');
    // Leaves time for a late update or a request to show itself before both are counted.
    await new Promise((resolve) => setTimeout(resolve, 50));
    unsubscribe();
    // In order: nothing is known, the provisional conversation appears, and it is gone after the
    // refusal.
    expect(shown).toEqual([undefined, 'InboxMessages', undefined]);
    expect(await requestsFor('inboxMessages')).toHaveLength(0);
  });

  it('shows pictures from the phone until the server has them', async () => {
    const initialMessage = { attachmentMessage: { text: null, attachmentIds: ['a'] } };
    const input = { residencyId, initialMessageId: 'picture', initialMessage };
    // The input has nothing but attachment ids, so the file's URI, type and name are passed beside
    // it for the cache to show.
    const optimisticAttachments = [{ uri: 'file:///p.jpg', mimeType: 'image/jpeg', fileName: 'p' }];
    // The failing answer plays no part in the check, which runs during the 50 ms before it comes.
    await sandbox.answer({ field: 'createConversation', delay: 50, answer: { status: 500 } });
    const variables = { input, optimisticAttachments };
    const answer = client.mutation(createConversation, variables).toPromise();
    expect(readHistory('new')?.nodes).toMatchObject([
      { textAttachment: null, attachments: [{ url: 'file:///p.jpg', blurHash: null }] },
    ]);
    await answer;
  });
});

describe('inbox', () => {
  // When the order changes, a cursor that means a conversation moves along with it, while one that
  // means a place points to a different conversation. Loading on can then repeat or skip some, and
  // the cache has to arrive at the same list with both kinds.
  describe.each(['conversation', 'place'] as const)('whose cursors mean a %s', (inboxCursors) => {
    const loadMore = () => inboxPage(readInbox()!.conversations.pageInfo.endCursor!);
    // The messages are written one after another, so the conversation named last ends up on top.
    // That is why 11 to 25 are expected in reverse.
    const getNews = async (...places: string[]) => {
      for (const place of places) {
        await write([`news ${place}`], { to: `conversation-living-in-${place}` });
      }
    };
    const isComplete = () => readInbox()?.conversations.pageInfo.hasNextPage === false;

    // The inbox has 25 conversations, of which 20 are loaded when the news comes. Those with news
    // go to the top and the others keep their order: news in 15 gives 15, 1 to 14, 16 to 25.
    it.each([
      ['one', ['15'], ['15', ...numbers(1, 14), ...numbers(16, 25)]],
      ['the last one loaded', ['20'], ['20', ...numbers(1, 19), ...numbers(21, 25)]],
      ['one that is not loaded', ['23'], ['23', ...numbers(1, 22), '24', '25']],
      ['more than a page', numbers(11, 25), [...numbers(11, 25).toReversed(), ...numbers(1, 10)]],
    ])('shows each conversation once after news in %s', async (_which, changed, order) => {
      await sandbox.patchState('Living in', { inboxCursors });
      await inboxPage();
      await loadMore();
      expect(placesInInbox()).toEqual(numbers(1, 20));
      await getNews(...changed);
      await inboxPage();
      // The number of further pages depends on the case, so this loads until the cache says that
      // there are no more.
      while (!isComplete()) await loadMore();
      expect(placesInInbox()).toEqual(order);

      // Once all are there, news alone leads to no further request.
      await getNews('7');
      await inboxPage();
      expect(isComplete()).toBe(true);
    });
  });

  it('moves a conversation to the top when the resident writes in it, and shows the message', async () => {
    await inboxPage();
    await page();
    // Not awaited, so the check below sees the conversation on top before the server has answered.
    const answer = send('mine');
    const top = () => readInbox()?.conversations.nodes[0];
    expect(top()).toMatchObject({ id: conversationId, lastMessage: { id: 'mine' } });
    await answer;
    expect(placesInInbox()?.slice(0, 3)).toEqual(['2', '1', '3']);
    // An answer that only the conversation has brought is the newest as well.
    await write(['answer'], { at: Date.now() });
    await poll(lastSeeded);
    expect(top()?.lastMessage?.id).toBe('answer');
  });

  it('marks a conversation read at once, and knows whether another is unread', async () => {
    await inboxPage();
    const markRead = (id: string) => {
      const input = { residencyId, conversationId: `conversation-living-in-${id}`, messageId: 'm' };
      return client.mutation(updateReadStatusMutation, { input }).toPromise();
    };
    expect(readInbox()?.hasUnread).toBe(true);
    // Conversation 3 is still unread after this, so hasUnread has to stay true.
    await markRead('1');
    expect(readInbox()).toMatchObject({
      hasUnread: true,
      conversations: { nodes: expect.arrayContaining([expect.objectContaining({ read: true })]) },
    });
    const refused = { data: false };
    await sandbox.answer({
      field: 'updateConversationReadStatus',
      delay: 50,
      answer: refused,
      times: 1,
    });
    // While the answer is delayed, 3 already counts as read and hasUnread is false. The refusal
    // takes that back, and the later attempt, which is accepted, makes it last.
    const answer = markRead('3');
    expect(readInbox()?.hasUnread).toBe(false);
    await answer;
    expect(readInbox()?.hasUnread).toBe(true);
    await markRead('3');
    expect(readInbox()?.hasUnread).toBe(false);
  });
});
