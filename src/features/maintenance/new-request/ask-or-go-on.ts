import type { AnyVariables, Client, DocumentInput } from '@urql/core';
import { askServer } from '@/shared/api/ask-server';
import { isOutOfReach } from '@/shared/errors/combined-error';
import { createPauses } from '@/shared/platform/pauses';
import { SLOW_ANSWER_MS } from '@/shared/platform/time-awake';
import { GetUser } from '@/shared/residency/use-user';

/** A longer look would outlast the gap in the signal, and find the server although the question got lost. */
const LONGEST_LOOK_MS = 3_000;

/**
 * Asks what the conversation can do without: an error gives undefined, and so does a question that gets lost twice
 * in a row while the server is within reach. A gap in the signal alone passes over none: the request would lack the
 * resident's answers.
 */
export async function askOrGoOn<Data, Variables extends AnyVariables>(
  client: Client,
  query: DocumentInput<Data, Variables>,
  variables: Variables,
  signal: AbortSignal,
): Promise<Data | undefined> {
  let timesLost = 0;
  let leftMs = SLOW_ANSWER_MS;
  while (timesLost < 2 && !signal.aborted) {
    const inTime = { timeLimitMs: Math.max(leftMs, LONGEST_LOOK_MS) };
    // Counted in steps, the time asleep is left out.
    const clock = setInterval(() => (leftMs -= 1_000), 1_000);
    const { data, error } = await client.query(query, variables, inTime).toPromise();
    clearInterval(clock);
    if (data && Object.values(data).every((field) => field != null)) return data;
    if (!isOutOfReach(error)) return undefined;
    if (await canReachServer(client)) timesLost += 1;
    else {
      // A new one each time: the resident waits, so none may grow.
      await createPauses()(signal);
      timesLost = 0;
      leftMs = SLOW_ANSWER_MS;
    }
  }
  return undefined;
}

/** Asks the server for what it always has: in a cellar, a phone calls itself connected. */
const canReachServer = (client: Client) =>
  askServer(client, GetUser, {}, { timeLimitMs: LONGEST_LOOK_MS }).then(
    () => true,
    (error) => !isOutOfReach(error),
  );
