/*
 * Plays the other side of a conversation with canned replies. The text of a message picks a topic,
 * and timers then change the stored conversation, so that a client sees the reply only by asking
 * again. With a concierge its reply grows in three steps and the manager may follow; without one
 * only the manager writes. All delays are multiples of the resident's replySeconds.
 */
import { randomUUID } from 'node:crypto';
import type { Conversation, Message } from '../seed/messages.ts';
import type { ResidentState } from '../seed/residents.ts';

/** What is said to a message that has one of the words. */
type Topic = {
  /**
   * The patterns are shared by all messages, so they must not have the g flag: test() would then
   * go on from where the last match ended.
   */
  words: RegExp;
  concierge: string;
  /** Reply chips, by their key. */
  options?: Record<string, string>;
  /** What the property manager adds a little later, or says where there is no concierge. */
  manager?: string;
};

/** The first that fits counts. */
const topics: Topic[] = [
  {
    words: /^yes/i,
    concierge: 'Done! I have passed it on. You’ll read here when somebody can come.',
    manager:
      'Hi, it’s Renata. Marcus can come tomorrow between 9 and 11. You don’t need to be home, he’ll leave a note.',
  },
  {
    words: /^(not right now|no\b)/i,
    concierge: 'No problem. Just write again when it suits you.',
  },
  {
    words: /leak|drip|flood|water (is|runs|comes)/i,
    concierge:
      'I’m sorry to hear that. If water reaches the floor, please close the valve under the sink: turn it clockwise until it stops. Shall I send the maintenance team?',
    options: { yes: 'Yes, please', later: 'Not right now' },
  },
  {
    words: /broken|broke|repair|fix|does ?n[o’']t (work|close|open)|stuck|clogged|cold|heat/i,
    concierge: 'I’m sorry to hear that. Shall I ask the maintenance team to have a look?',
    options: { yes: 'Yes, please', later: 'Not right now' },
  },
  {
    words: /parcel|package|delivery|mail/i,
    concierge:
      'Parcels wait in the lockers next to the mailboxes. What doesn’t fit is kept at the leasing office until 6 PM.',
    manager: 'I just had a look: there is one for you on the shelf. Come by any time!',
  },
  {
    words: /\bkeys?\b|fob|locked out/i,
    concierge:
      'Keys are at the leasing office, on the ground floor next to the mailboxes. It is open from 9 AM to 6 PM. Please bring a photo ID.',
    manager: 'Your keys are in an envelope with your name. See you soon!',
  },
  {
    words: /park|garage|\bcar\b|guest|visitor/i,
    concierge:
      'Guests can park in spots 40 to 48 for up to 24 hours. For a longer visit, tell me the license plate and the days, and I’ll issue a pass.',
  },
  {
    words: /\brent\b|\bpay|balance|autopay|late fee/i,
    concierge:
      'Rent is due on the 1st, and there is no late fee until the 5th. You can see every charge under “Payments”.',
  },
  {
    words: /\b(dog|cat|pet)s?\b/i,
    concierge: 'Up to two pets are welcome. There is a short form, and no extra deposit.',
    manager: 'How nice! I’ll put the pet form in your documents.',
  },
  {
    words: /wi-?fi|internet/i,
    concierge: 'The building has fiber from Northlight and cable from Wavelink.',
  },
  { words: /trash|recycl/i, concierge: 'Trash is picked up on Tuesdays and Fridays.' },
  {
    words: /noise|noisy|loud|neighbor/i,
    concierge: 'That sounds tiring. Quiet hours are from 10 PM to 7 AM. I’ll let the office know.',
    manager: 'Thank you for telling me. I’ll talk to them today, without naming you.',
  },
  { words: /thank/i, concierge: 'You’re welcome! I’m here whenever you need me.' },
  { words: /^(hi|hello|hey)\b.{0,12}$/i, concierge: 'Hello! What can I do for you today?' },
];

/**
 * Stands outside the list, so its pattern isn't tested. Its manager text also serves topics that
 * have none.
 */
const anythingElse: Topic = {
  words: /./,
  concierge: 'Thank you for your message. I have passed it on to the leasing office.',
  manager: 'Hi! Thanks for writing. I’ll look into it and get back to you this afternoon.',
};
/**
 * Chosen for a message without text, again without testing the pattern.
 */
const aPicture: Topic = {
  words: /^$/,
  concierge: 'Thank you for the picture. What would you like me to do about it?',
  manager: 'Got it, thank you! That helps.',
};

/**
 * Order decides where several topics fit: "The leak broke my shelf" fits both leaks and repairs
 * and gets the answer about leaks. The chip labels "Yes, please" and "Not right now" fit the first
 * two topics, so rewording a label can lose its follow-up.
 */
const topicOf = (text: string) =>
  text ? (topics.find(({ words }) => words.test(text)) ?? anythingElse) : aPicture;

/** The concierge answers where it is switched on, word by word; the property manager takes longer. */
export function answerAfterAMoment(
  conversation: Conversation,
  { text = '' }: Message,
  state: ResidentState,
) {
  // The default makes sure there is something to say where no concierge answers.
  const { concierge, options, manager = anythingElse.manager } = topicOf(text);
  const moment = state.replySeconds;
  if (!state.residencies[conversation.residencyId]?.residentPerformerEnabled) {
    after(moment * 2, () => say(conversation, { from: 'property_manager', text: manager }));
    return;
  }
  // Set at once and not in the timer, so that the answer to the request that sent the message
  // already shows it.
  conversation.streaming = true;
  const words = concierge.split(' ');
  // Rounds up to whole words: of the eight in "Trash is picked up on Tuesdays and Fridays." 0.4
  // gives four and 0.7 gives six.
  const start = (part: number) => words.slice(0, Math.ceil(words.length * part)).join(' ');
  // With replySeconds at 5, the reply begins at 5 seconds, grows at 7 and is complete at 9; a
  // manager's message follows at 30.
  after(moment, () => {
    // Empty options make it a chip message from the start, so that its type doesn't change when
    // the chips arrive with the full text.
    const message = say(conversation, {
      from: 'ai_agent',
      text: start(0.4),
      ...(options && { options: {} }),
    });
    // While this is set, page in messages.ts keeps its end cursor before the message, so clients
    // fetch it again.
    message.isUnfinished = true;
    after(moment * 0.4, () => void (message.text = start(0.7)));
    after(moment * 0.8, () => {
      message.text = concierge;
      if (options) message.options = options;
      delete message.isUnfinished;
      conversation.streaming = false;
    });
  });
  // Asks the topic itself, because the manager variable above is filled by the default even where
  // the topic has none.
  if (topicOf(text).manager) {
    after(moment * 6, () => say(conversation, { from: 'property_manager', text: manager }));
  }
}

/**
 * Returns the stored object, not a copy: the timers above go on changing its text. Whatever is
 * said makes the conversation unread.
 */
function say(conversation: Conversation, what: Pick<Message, 'from' | 'text' | 'options'>) {
  const message: Message = { id: randomUUID(), createdAt: new Date().toISOString(), ...what };
  conversation.messages[message.id] = message;
  conversation.read = false;
  return message;
}

/** A new conversation is called after its first words. */
export function nameAfterAMoment(
  conversation: Conversation,
  { text }: Message,
  state: ResidentState,
) {
  after(state.replySeconds, () => {
    // Cuts at the first punctuation mark, then keeps five words: "My sink leaks. Please help!"
    // becomes "My sink leaks", and "The light in the hall is out" becomes "The light in the hall".
    const words = (text ?? 'A picture').replace(/[.?!,].*$/s, '').split(/\s+/);
    conversation.title = words.slice(0, 5).join(' ');
    conversation.titlePending = false;
  });
}

/**
 * Takes seconds. The timers don't keep the process alive, so replies still due are lost when it
 * ends.
 */
const after = (seconds: number, run: () => void) => void setTimeout(run, seconds * 1000).unref();
