/*
 * Works out which messages stand together, and so where a name and a time are shown. A first pass
 * marks the openers of groups; a second looks one message ahead, since a message is the last of
 * its group when the next one opens another. Both passes need the messages oldest first.
 */
import { isSameDay } from 'date-fns/isSameDay';
import { readDate } from '@/shared/localization/read-date';
import type { InboxMessage } from '../documents';

/** A pause this long begins a new group. */
export const FIVE_MINUTES_MS = 5 * 60_000;
/** A resident who writes on and on gets a time at least this often. */
export const OUTBOUND_GROUP_MAX_DURATION_MS = 10 * 60_000;

export type MessageGrouping = {
  firstMessageFromCurrentSender: boolean;
  lastMessageFromCurrentSender: boolean;
  /** The sender's name stands above the message. */
  showHeader: boolean;
  shouldShowTimestamp: boolean;
};

type Message = Pick<InboxMessage, 'createdAt' | 'sentBy'>;

export const isOnSameDay = (one: string, other: string) => {
  const [day, otherDay] = [readDate(one), readDate(other)];
  // If either date can't be read, only identical strings count as the same day.
  return day && otherDay ? isSameDay(day, otherDay) : one === other;
};

const timeOf = ({ createdAt }: Message) => readDate(createdAt)?.getTime() ?? 0;
const isFromResident = ({ sentBy }: Message) => sentBy?.role === 'resident';

const isNewSpeaker = (message: Message, previous: Message) =>
  message.sentBy?.role !== previous.sentBy?.role ||
  !isOnSameDay(message.createdAt, previous.createdAt);

/** For each message, oldest first, how it stands among its neighbours. One pass. */
export function computeAllMessageGroupings(messages: readonly Message[]): MessageGrouping[] {
  // When the resident's current group began; undefined after a message of anybody else, so the
  // ten-minute limit holds for residents only.
  let groupStart: number | undefined;
  const opensGroup = messages.map((message, index) => {
    const previous = messages[index - 1];
    const time = timeOf(message);
    const isFirst =
      !previous ||
      isNewSpeaker(message, previous) ||
      Math.abs(time - timeOf(previous)) >= FIVE_MINUTES_MS ||
      (groupStart !== undefined && time - groupStart >= OUTBOUND_GROUP_MAX_DURATION_MS);
    if (!isFromResident(message)) groupStart = undefined;
    else if (isFirst) groupStart = time;
    // Also true for a resident's message with the very same time as the opener, which then counts
    // as first too.
    return { isFirst, isAtGroupStart: groupStart === time };
  });

  return messages.map((message, index) => {
    const previous = messages[index - 1];
    const role = message.sentBy?.role;
    const isLast = opensGroup[index + 1]?.isFirst ?? true;
    // The name needs a change of role or day, not just a new group: a manager's 09:07 after 09:00
    // opens a group without one.
    return {
      firstMessageFromCurrentSender:
        opensGroup[index]!.isFirst || opensGroup[index]!.isAtGroupStart,
      lastMessageFromCurrentSender: isLast,
      showHeader:
        (role === 'property_manager' || role === 'ai_agent') &&
        (!previous || isNewSpeaker(message, previous)),
      shouldShowTimestamp: (role === 'resident' || role === 'property_manager') && isLast,
    };
  });
}
