import { swallowErrors } from 'design-system';
import { ResidentStorer } from '@/shared/storage/resident-storer';
import { answersIn, Chat, resident, type Meta, type VisitTime } from './chat';
import type { Owner } from './request-sending';

type Answer = Pick<Chat, 'message' | 'hidden' | 'meta'>;

/** What the phone keeps of an intake, which it may end at any time. */
export type IntakeDraft = {
  /** In the order of the questions. The first says what is broken. */
  answers: Answer[];
  /** What stands in the field. */
  text: string;
};

const keyOf = ({ userId, residencyId }: Owner) => `${userId}/${residencyId}/intake-draft`;
const noDraft: IntakeDraft = { answers: [], text: '' };

export function readDraft(owner: Owner): IntakeDraft {
  try {
    return { ...noDraft, ...JSON.parse(ResidentStorer.getItem(keyOf(owner)) ?? '{}') };
  } catch {
    return noDraft;
  }
}

/** No failure of the store is worth more than a draft. */
export const writeDraft = swallowErrors((owner: Owner, draft: IntakeDraft) => {
  if (draft.answers.length === 0 && draft.text.trim() === '') clearDraft(owner);
  else ResidentStorer.setItem(keyOf(owner), JSON.stringify(draft));
});

export const clearDraft = (owner: Owner) => ResidentStorer.removeItem(keyOf(owner));

export const isSecret = (question?: Chat | null) => question?.meta?.type === 'Secret';

type State = {
  chats: readonly Chat[];
  /** The visit times chosen last, perhaps too few to be an answer yet. */
  times?: Chat;
  text: string;
};

/**
 * The phone never writes down the codes of doors. It also leaves out all answers after them: answers are
 * given again in their order.
 */
export function draftOf({ chats, times, text }: State): IntakeDraft {
  const given = answersIn(chats);
  if (times && times.parent === chats.at(-1)) given.push(times);
  const secret = given.findIndex(({ parent }) => isSecret(parent));
  const kept = secret < 0 ? given : given.slice(0, secret);
  return {
    answers: kept.map(({ message, hidden, meta }) => ({ message, hidden, meta })),
    text: isSecret(chats.at(-1)) ? '' : text,
  };
}

/** The same answer to the same question of a new intake, unless something else is asked by now. */
export function answerAgain(question: Chat, { message, hidden, meta }: Answer): Chat | undefined {
  const [widget] = question.interactions;
  if (widget?.type !== meta?.type || isSecret(question)) return undefined;
  const give = (words: string, meaning?: Meta) =>
    new Chat(words, { from: resident, parent: question, hidden }, meaning);
  if (!meta) return give(message);
  if (meta.type === 'PreferredTimeSelectionWidget') {
    return give(message, { ...meta, value: meta.value.map(readTime) });
  }
  const option = widget?.options.find(({ id, value }) => (id ?? value) === meta.value);
  return option && give(option.label, meta);
}

/** The phone has kept the dates as texts. */
const readTime = ({ startAt, endAt }: VisitTime): VisitTime => ({
  startAt: new Date(startAt),
  endAt: new Date(endAt),
});
