import type { CombinedError } from '@urql/core';
import { isProblem, type ProblemOf } from '@/shared/api/read-answer';
import { ErrorsToHandleInBoundary, hasGraphQLError } from '@/shared/errors/combined-error';
import { MessagesError } from '@/shared/errors/errors';

const hasOwnPage = (error: CombinedError) =>
  ErrorsToHandleInBoundary.some((code) => hasGraphQLError(error, code));

type Named = { __typename?: string };

/**
 * Throws, while rendering, what leaves nothing to show: a first request that failed, or a problem.
 * Once there is an answer, a failed refresh changes nothing, unless it says that the home is gone.
 */
export function throwMessagesError<Answer extends Named>(
  error: CombinedError | undefined,
  answer: Answer | undefined,
): asserts answer is Exclude<Answer, ProblemOf<Answer>> | undefined {
  if (error && hasOwnPage(error)) throw error;
  if (error && !answer) throw new MessagesError(error.message, { cause: error });
  if (isProblem(answer)) {
    const { __typename: type, message } = answer as Named & { message?: string };
    throw new MessagesError(`Received problem ${type}, with message: ${message}`);
  }
}
