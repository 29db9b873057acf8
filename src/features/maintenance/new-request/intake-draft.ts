import { swallowErrors } from 'design-system';
import { ResidentStorer } from '@/shared/storage/resident-storer';
import { answersIn, Chat, resident, type Meta, type VisitTime } from './chat';

type Answer = Pick<Chat, 'message' | 'hidden' | 'meta'>;

/** What the phone keeps of an intake, which it may end at any time. */
export type IntakeDraft = {
  /** In the order of the questions. The first says what is broken. */
  answers: Answer[];
  /** What stands in the field. */
  text: string;
};

/** The scope is that of `useParcels`. */
const keyOf = (scope: string) => `intake-draft/${scope}`;
const noDraft: IntakeDraft = { answers: [], text: '' };

export function readDraft(scope: string): IntakeDraft {
  try {
    return { ...noDraft, ...JSON.parse(ResidentStorer.getItem(keyOf(scope)) ?? '{}') };
  } catch {
    return noDraft;
  }
}

/** No failure of the store is worth more than a draft. */
export const writeDraft = swallowErrors((scope: string, draft: IntakeDraft) => {
  if (draft.answers.length === 0 && draft.text.trim() === '') clearDraft(scope);
  else ResidentStorer.setItem(keyOf(scope), JSON.stringify(draft));
});

export const clearDraft = (scope: string) => ResidentStorer.removeItem(keyOf(scope));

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
