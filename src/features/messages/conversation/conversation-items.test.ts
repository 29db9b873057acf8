/*
 * Pins down the three helpers that decide what a conversation shows at its end. The table runs
 * isAwaitingConcierge through single changes to a usual state, and the later tests check the order
 * of the items, the anchor and what writeMessage makes of text and pictures. Ids are fixed by
 * hand, so the order can be read from them.
 */
import type { InboxMessage } from '../documents';
import type { Role } from '../inbox-message';
import { anchorOf, conversationItems, isAwaitingConcierge } from './conversation-items';
import { writeMessage } from './outgoing-message';

const messageFrom = (role: Role, id: string = role): InboxMessage => ({
  __typename: 'InboxTextMessage',
  id,
  createdAt: '2026-01-01T10:00:00Z',
  text: 'Hi',
  sentBy: { __typename: 'InboxParticipant', id: role, role },
});
const mine = messageFrom('resident');
const answer = messageFrom('ai_agent');
/**
 * writeMessage gives undefined only for blank text without pictures, so "!" holds for "Hi". Its id
 * is random and is replaced to be compared below.
 */
const failed = { ...writeMessage('conversation', 'Hi', [])!, id: 'failed', hasFailed: true };

it.each([
  ['after the first question', { messages: [mine] }, true],
  ['while it writes', { messages: [answer, mine], isStreaming: true }, true],
  ['not when it has nothing to say', { messages: [answer, mine] }, false],
  ['not once it has begun', { messages: [mine, answer], isStreaming: true }, false],
  ['not after a message that failed', { messages: [mine], unsentMessages: [failed] }, false],
  ['not where there is none', { messages: [mine], isConciergeEnabled: false }, false],
  ['not before anything was said', { messages: [] }, false],
])('waits for the concierge %s', (_when, state, isAwaiting) => {
  // Each row names only what differs; the rest comes from here, as the state is spread last.
  const usual = { unsentMessages: [], isStreaming: false, isConciergeEnabled: true };
  expect(isAwaitingConcierge({ ...usual, ...state })).toBe(isAwaiting);
});

it('puts what failed and the waiting concierge at the end, and the last message sent at the top', () => {
  const items = conversationItems([answer, mine], [failed], true);
  expect(items.map(({ id }) => id)).toEqual(['ai_agent', 'resident', 'failed', 'streaming']);
  expect(anchorOf(items, undefined)).toEqual({ anchorIndex: 0, anchorOffset: 0 });
  expect(anchorOf(items, 'resident')).toEqual({ anchorIndex: 1, anchorOffset: 16 });
  // An id that the list doesn't hold yet falls back to the last item, index 3 of four.
  expect(anchorOf(items, 'on its way')).toEqual({ anchorIndex: 3, anchorOffset: 16 });
  expect(anchorOf([], 'gone')).toEqual({ anchorIndex: 0, anchorOffset: 0 });
});

it('sends words, pictures or both', () => {
  // Out of alphabetical order, so that sorting the uploads would fail the test.
  const images = ['b', 'a'].map((id) => ({
    id,
    uri: `file:///${id}.png`,
    mimeType: 'image/png',
    uploadStatus: 'success' as const,
    fileUpload: { attachmentId: `upload-${id}`, filename: `${id}.png` },
  }));
  expect(writeMessage('c', '  Hi  ', [])).toMatchObject({ text: 'Hi', attachmentIds: [] });
  expect(writeMessage('c', '   ', [])).toBeUndefined();
  expect(writeMessage('c', '   ', images)).toMatchObject({
    text: null,
    attachmentIds: ['upload-b', 'upload-a'],
  });
});
