import type { AnyVariables, Client, DocumentInput } from '@urql/core';
import { SLOW_ANSWER_MS } from '@/shared/api/time-limit';
import { createPauses } from '@/shared/platform/pauses';

/** What the server says, a problem included; undefined when there was no answer. */
export async function ask<Data, Variables extends AnyVariables>(
  client: Client,
  query: DocumentInput<Data, Variables>,
  variables: Variables,
  timeLimitMs = SLOW_ANSWER_MS,
): Promise<Data | undefined> {
  const { data } = await client.query(query, variables, { timeLimitMs }).toPromise();
  const isAnswer = data && Object.values(data).every((field) => field != null);
  return isAnswer ? data : undefined;
}

/**
 * Asks again until there is an answer, and at once when the phone has a network again. If a question were
 * left out for want of a network, the request would lack the resident's answer to it.
 */
export async function askUntilAnswered<Answer>(
  signal: AbortSignal,
  question: () => Promise<Answer | undefined>,
): Promise<Answer> {
  const pause = createPauses();
  for (;;) {
    const answer = await question();
    if (answer !== undefined) return answer;
    await pause(signal);
    // Nobody waits any more: the resident has changed an earlier answer, or left.
    if (signal.aborted) throw new Error('Given up');
  }
}
