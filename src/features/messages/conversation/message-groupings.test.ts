/*
 * Checks the grouping of messages by writing conversations and their expected flags as short
 * strings. messageOf turns "m 09:07" into a message, and marks turns each resulting flag back into
 * a word.
 */
import { computeAllMessageGroupings } from './message-groupings';

const roles = { r: 'resident', m: 'property_manager', a: 'ai_agent' } as const;

/** "r 10:04" is a message of the resident, "+" before a time one of the next day. */
const messageOf = (text: string) => {
  const [sender = '', time = ''] = text.split(' ');
  const day = time.startsWith('+') ? '02' : '01';
  // Without a zone the time is read as local, so "23:58" and "+00:01" lie on either side of local
  // midnight, which is where isSameDay divides days.
  return {
    createdAt: new Date(`2026-03-${day}T${time.replace('+', '')}:00`).toISOString(),
    sentBy: {
      __typename: 'InboxParticipant' as const,
      id: sender,
      role: roles[sender as keyof typeof roles],
    },
  };
};

/**
 * The order matters: the words are joined in it, so a row has to say "first last name time".
 */
const marks = {
  firstMessageFromCurrentSender: 'first',
  lastMessageFromCurrentSender: 'last',
  showHeader: 'name',
  shouldShowTimestamp: 'time',
} as const;

// In the second row 10:11 is only three minutes after 10:08 but eleven after 10:00, so it opens a
// group.
it.each([
  ['one group', ['r 10:00', 'r 10:04', 'r 10:08'], ['first', '', 'last time']],
  [
    'a resident who writes on and on',
    ['r 10:00', 'r 10:04', 'r 10:08', 'r 10:11'],
    ['first', '', 'last time', 'first last time'],
  ],
  [
    'a pause of the manager',
    ['r 08:50', 'm 09:00', 'm 09:07'],
    ['first last time', 'first last name time', 'first last time'],
  ],
  ['exactly five minutes', ['m 10:00', 'm 10:05'], ['first last name time', 'first last time']],
  ['midnight', ['m 23:58', 'm +00:01'], ['first last name time', 'first last name time']],
  [
    'the concierge, who never shows a time',
    ['r 10:00', 'a 10:01', 'a 10:01', 'm 10:02'],
    ['first last time', 'first name', 'last', 'first last name time'],
  ],
  ['a clock that went back', ['r 10:08', 'r 10:04'], ['first', 'last time']],
])('groups %s', (_case, messages, expected) => {
  const groupings = computeAllMessageGroupings(messages.map(messageOf));
  const shown = groupings.map((grouping) =>
    Object.entries(marks)
      .filter(([flag]) => grouping[flag as keyof typeof marks])
      .map(([, mark]) => mark)
      .join(' '),
  );
  expect(shown).toEqual(expected);
});
