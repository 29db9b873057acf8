import type { CombinedError } from '@urql/core';
import { isProblem, ProblemError } from './read-answer';

/** Whether an error says why a part is null. Otherwise null is an answer, too. */
export const lacksPart = <Data>(data: Data | null | undefined, error?: CombinedError) =>
  error?.graphQLErrors.some(({ path: [part] = [] }) => data?.[part as keyof Data] === null) ??
  false;

/** What of an answer a screen can show, and what is wrong with it. Who judges its parts is shown all of them. */
export function judgeAnswer<Data>(
  data: Data | null | undefined,
  error: CombinedError | undefined,
  inParts = false,
) {
  const problem = inParts
    ? undefined
    : Object.values<{ __typename: string }>(data ?? {}).find(isProblem);
  return {
    shown: inParts || (!problem && !lacksPart(data, error)) ? data : undefined,
    fault: problem ? new ProblemError(problem) : readError(error),
  };
}

/** A problem that came in place of a known answer arrives as an error with the problem's type. */
function readError(error: CombinedError | undefined) {
  const [{ message, extensions } = {}] = error?.graphQLErrors ?? [];
  const type = String(extensions?.code);
  return type.endsWith('Problem') ? new ProblemError({ __typename: type, message }) : error;
}
