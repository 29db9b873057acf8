import type { AnyVariables, Client, DocumentInput } from '@urql/core';
import { askServer } from '@/shared/api/ask-server';
import { isOutOfReach } from '@/shared/errors/combined-error';
import { createPauses } from '@/shared/platform/pauses';
import { afterTimeAwake, SLOW_ANSWER_MS } from '@/shared/platform/time-awake';
import { GetUser } from '@/shared/residency/use-user';

/** A longer look would outlast the gap in the signal, and find the server although the question got lost. */
const LONGEST_LOOK_MS = 3_000;

/**
 * Asks what the conversation can do without: an error, or a while without an answer, gives undefined. What gets
 * lost on its way is asked again until then, and while nothing gets through to the server this waits: the
 * request would lack the resident's answers.
 */
export async function askOrGoOn<Data, Variables extends AnyVariables>(
  client: Client,
  query: DocumentInput<Data, Variables>,
  variables: Variables,
  signal: AbortSignal,
): Promise<Data | undefined> {
  const inTime = { timeLimitMs: SLOW_ANSWER_MS };
  const pause = createPauses();
  let isOver = false;
  afterTimeAwake(SLOW_ANSWER_MS, () => (isOver = true));
  while (!signal.aborted) {
    const { data, error } = await client.query(query, variables, inTime).toPromise();
    if (data && Object.values(data).every((field) => field != null)) return data;
    if (!isOutOfReach(error)) return undefined;
    const isWithinReach = await canReachServer(client);
    if (isWithinReach && isOver) return undefined;
    await pause(signal);
    // The time without a signal doesn't count.
    if (!isWithinReach) return askOrGoOn(client, query, variables, signal);
  }
  return undefined;
}

/** Asks the server for what it always has: in a cellar, a phone calls itself connected. */
const canReachServer = (client: Client) =>
  askServer(client, GetUser, {}, { timeLimitMs: LONGEST_LOOK_MS }).then(
    () => true,
    (error) => !isOutOfReach(error),
  );
