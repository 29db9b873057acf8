import { randomUUID } from 'node:crypto';
import type { Conversation, Message } from '../seed/messages.ts';
import type { ResidentState } from '../state.ts';

type Reply = Pick<Message, 'text' | 'options'>;

/** What the concierge says to a message that has one of the words; the first that fits. */
const replies: [words: RegExp, reply: Reply][] = [
  [
    /leak|drip|broken|repair|fix|does ?n[o’']t work|cold|clogged/i,
    {
      text: 'I’m sorry to hear that. Shall I ask the maintenance team to have a look?',
      options: { yes: 'Yes, please', later: 'Not right now' },
    },
  ],
  [/^yes/i, { text: 'Done! The team will write to you here with a time.' }],
  [/^not right now/i, { text: 'No problem. Just write again when it suits you.' }],
  [
    /key|fob/i,
    { text: 'Keys are at the leasing office, open from 9 AM to 6 PM. Please bring an ID.' },
  ],
  [/park|garage|car\b/i, { text: 'Guests can park in spots 40 to 48 for up to 24 hours.' }],
  [/rent|pay|balance/i, { text: 'Rent is due on the 1st, with no late fee until the 5th.' }],
  [/thank/i, { text: 'You’re welcome! I’m here whenever you need me.' }],
];
const otherwise: Reply = {
  text: 'Thank you for your message. I have passed it on to the leasing office, and they will get back to you today.',
};

/** The concierge answers where it is switched on, else the property manager. */
export function answerAfterAMoment(
  conversation: Conversation,
  { text = '' }: Message,
  state: ResidentState,
) {
  const concierge = state.residencies[conversation.residencyId]?.residentPerformerEnabled;
  conversation.streaming = concierge === true;
  after(state.replySeconds, () => {
    const reply: Reply = concierge
      ? (replies.find(([words]) => words.test(text))?.[1] ?? otherwise)
      : { text: 'Thanks for letting me know. I’ll take care of it today.' };
    const id = randomUUID();
    conversation.messages[id] = {
      id,
      createdAt: new Date().toISOString(),
      from: concierge ? 'ai_agent' : 'property_manager',
      ...reply,
    };
    conversation.streaming = false;
    conversation.read = false;
  });
}

/** A new conversation is called after its first words. */
export function nameAfterAMoment(
  conversation: Conversation,
  { text }: Message,
  state: ResidentState,
) {
  after(state.replySeconds, () => {
    const words = (text ?? 'A picture').replace(/[.?!,].*$/s, '').split(/\s+/);
    conversation.title = words.slice(0, 5).join(' ');
    conversation.titlePending = false;
  });
}

const after = (seconds: number, run: () => void) => void setTimeout(run, seconds * 1000).unref();
