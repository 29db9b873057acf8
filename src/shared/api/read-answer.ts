import type { CombinedError } from '@urql/core';

type Named = { __typename?: string };
/** Not a problem but an answer, and a final one: this resident isn't offered what they asked for. */
type Refusal = { __typename?: 'IneligibleUserProblem' };
export type ProblemOf<Answer> = Exclude<
  Extract<Answer, { __typename?: `${string}Problem` }>,
  Refusal
>;
type PayloadOf<Answer, Type> = Extract<Answer, { __typename?: Type }>;

export const isProblem = <Answer extends Named>(
  answer: Answer | null | undefined,
): answer is ProblemOf<Answer> =>
  answer?.__typename !== 'IneligibleUserProblem' &&
  (answer?.__typename?.endsWith('Problem') ?? false);

type Problem = { __typename: string; message?: string };

/**
 * The problem that an answer is or holds, as where a home is known but its company's settings are not.
 * The rows of lists are not searched: there may be a thousand.
 */
export function findProblem(answer: unknown): Problem | undefined {
  if (typeof answer !== 'object' || answer === null || Array.isArray(answer)) return undefined;
  if (isProblem(answer)) return answer as Problem;
  for (const field of Object.values(answer)) {
    const problem = findProblem(field);
    if (problem) return problem;
  }
  return undefined;
}

/** The server answered, but with a problem. Its type tells the screen which. */
export class ProblemError extends Error {
  override name = 'ProblemError';
  readonly problem: Problem;
  constructor(problem: Problem) {
    const { __typename: type, message } = problem;
    super(`Received problem ${type}, with message: ${message}`);
    this.problem = problem;
  }
}

type Reading<Answer, Type> =
  | { is: 'fetching' }
  | { is: 'payload'; payload: PayloadOf<Answer, Type> }
  | { is: 'error'; error: CombinedError }
  | { is: 'problem'; problem: ProblemOf<Answer> };

type Test = Reading<unknown, unknown>['is'];

/**
 * Says what a root field answered. The tests run in the order given, and the first that matches
 * wins: some callers show data that came with an error, others don't. When none matches, the
 * reading is "nothing": no answer yet, or one that nobody expected.
 */
export function readAnswer<
  Answer extends Named,
  const Type extends NonNullable<Answer['__typename']>,
  const Order extends Test = Test,
>(
  result: { fetching?: boolean; error?: CombinedError },
  answer: Answer | null | undefined,
  payloadType: Type,
  order: readonly Order[] = ['fetching', 'payload', 'error', 'problem'] as unknown as Order[],
): Extract<Reading<Answer, Type>, { is: Order }> | { is: 'nothing' } {
  const readings: { [Is in Test]: () => Reading<Answer, Type> | false | undefined } = {
    fetching: () => result.fetching && { is: 'fetching' },
    payload: () =>
      answer?.__typename === payloadType && {
        is: 'payload',
        payload: answer as PayloadOf<Answer, Type>,
      },
    error: () => result.error && { is: 'error', error: result.error },
    problem: () => isProblem(answer) && { is: 'problem', problem: answer },
  };
  for (const test of order) {
    const reading = readings[test]();
    if (reading) return reading as Extract<Reading<Answer, Type>, { is: Order }>;
  }
  return { is: 'nothing' };
}
