import type { Client, CombinedError } from '@urql/core';
import { ProblemError, readAnswer } from '@/shared/api/read-answer';

/** What came of sending something. Where the answer was lost, nobody knows whether the server has it. */
export type Outcome<Answer> =
  | { is: 'arrived'; answer: Answer }
  | { is: 'refused'; error: Error }
  | { is: 'unknown'; error: Error };

export type Api = { client: Client; residencyId: string };

/** One kind of thing that residents send: a message, a purchase, an address. */
export type Sending<Content, Answer, Note = Content> = {
  name: string;
  send: (content: Content, api: Api) => Promise<Outcome<Answer>>;
  /**
   * After a lost answer: what the server has of it, or undefined when it has nothing. Throws when the
   * server can't be asked (see `askServer`). Without this, what may have arrived can be sent again.
   */
  find?: (sent: Note, api: Api) => Promise<Answer | undefined>;
  /**
   * For what costs money. Writes down, before it goes out, what `find` needs to tell it from what the
   * server had already; throws when the server can't be asked, and then nothing goes out. `earlier` is the
   * note of a try that is still in doubt. The note stays until the server refuses, or a screen has shown
   * what came of it and discards it. With `isKept` the phone keeps it in place of the content, which may
   * then hold secrets.
   */
  note?: (content: Content, api: Api, earlier?: Note) => Promise<Note>;
  /**
   * Outlives the app until the server is known to have it. Its content must be plain data. An update of the
   * app finds what the one before has kept: when it can't be read any more, `name` has to change too.
   */
  isKept?: boolean;
  /** Several may wait side by side, as messages do. Else a new one takes the place of the last. */
  isOneOfMany?: boolean;
  /**
   * What a form saves: the new one goes out also when the last has arrived after all. Without this, as for
   * all that costs money, that one counts in its place.
   */
  isCorrection?: boolean;
};

/** Reads the answer of a mutation whose root field gives a payload or a problem. */
export function readOutcome<
  Answer extends { __typename?: string },
  const Type extends NonNullable<Answer['__typename']>,
>(
  { error }: { error?: CombinedError },
  answer: Answer | null | undefined,
  payloadType: Type,
): Outcome<Extract<Answer, { __typename?: Type }>> {
  const reading = readAnswer({ error }, answer, payloadType, ['payload', 'problem', 'error']);
  switch (reading.is) {
    case 'payload':
      return { is: 'arrived', answer: reading.payload };
    case 'problem':
      return { is: 'refused', error: new ProblemError(reading.problem as ProblemError['problem']) };
    case 'error':
      return { is: 'unknown', error: reading.error };
    default:
      return { is: 'unknown', error: new Error(`Unexpected answer ${answer?.__typename}`) };
  }
}
