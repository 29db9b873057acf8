import { pictures } from '../pictures/pictures.ts';
import type { ResidentName } from './resident-names.ts';
import {
  aboutLivingHere,
  aboutMovingIn,
  aboutTheBuilding,
  everydayQuestions,
  type Dialogue,
  type Line,
} from './conversations.ts';
import { homes, type Home } from './homes.ts';

export type MessagesState = {
  conversations: Record<string, Conversation>;
  /** Files that were announced for messages, by attachment id. */
  attachments: Record<string, Attachment>;
  /** How long the concierge and the property manager take to answer. */
  replySeconds: number;
  /** What a page's cursor names: its last conversation, or only that one's place in the list. */
  inboxCursors: 'conversation' | 'place';
};

export type Conversation = {
  id: string;
  residencyId: string;
  title: string;
  titlePending: boolean;
  read: boolean;
  /** The AI concierge is still writing. */
  streaming: boolean;
  messages: Record<string, Message>;
};

export type Message = {
  id: string;
  createdAt: string;
  /** The servers write some by themselves. */
  from?: Line['from'];
  text?: string;
  /** Reply chips: what is written on each, by its key. */
  options?: Record<string, string>;
  attachments?: Record<string, Attachment>;
  /** The concierge is still writing it. */
  isUnfinished?: true;
};

export type Attachment = {
  id: string;
  fileName: string;
  mimeType?: string;
  /** Its path at the stand-in servers. */
  path: string;
  blurHash?: string;
};

export const seedMessages = (name: ResidentName, now: Date): MessagesState => ({
  conversations: Object.fromEntries(
    homes(name).flatMap((home) =>
      dialoguesOf(home).map((dialogue, place) => {
        const conversation = seedConversation(home, dialogue, place, now);
        return [conversation.id, conversation];
      }),
    ),
  ),
  attachments: {},
  replySeconds: 2,
  inboxCursors: 'conversation',
});

/** 25 conversations, so that an inbox has more than one page; the second has 60 messages. */
function dialoguesOf({ category }: Home): Dialogue[] {
  const [latest, ...own] = category === 'Onboarding' ? aboutMovingIn : aboutLivingHere;
  return [...(latest ? [latest] : []), everydayQuestions, ...own, ...aboutTheBuilding];
}

const minute = 60_000;
const hour = 60 * minute;

function seedConversation(
  home: Home,
  { title, lines }: Dialogue,
  place: number,
  now: Date,
): Conversation {
  const id = `conversation-${home.id}-${place + 1}`;
  // Minutes ago, then hours, then days and weeks: every form of a message's time shows.
  let moment = now.getTime() - 4 * minute - place * 5 * hour - place ** 2 * 2 * hour;
  const messages = lines
    .toReversed()
    .map((line, fromEnd) => {
      const message = seedMessage(`${id}-message-${lines.length - fromEnd}`, line, moment);
      // An answer follows its question at once; the next question takes its time.
      moment -= line.from === 'resident' ? (lines.length > 10 ? 9 * hour : 38 * minute) : minute;
      return message;
    })
    .toReversed();
  return {
    id,
    residencyId: `residency-${home.id}`,
    title,
    titlePending: false,
    // Both end with a message to the resident: the app marks only such a conversation read.
    read: place !== 0 && place !== 2,
    streaming: false,
    messages: Object.fromEntries(messages.map((message) => [message.id, message])),
  };
}

const seedMessage = (id: string, line: Line, moment: number): Message => ({
  id,
  createdAt: new Date(moment).toISOString(),
  from: line.from,
  text: line.text,
  ...(line.options && { options: Object.fromEntries(line.options.map((label) => [label, label])) }),
  ...(line.pictures?.length && {
    attachments: Object.fromEntries(
      line.pictures.map((name) => {
        const { fileName, blurHash } = pictures[name];
        const path = `/pictures/${fileName}`;
        return [name, { id: `${id}-${name}`, fileName, mimeType: 'image/jpeg', path, blurHash }];
      }),
    ),
  }),
});
