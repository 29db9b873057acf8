import type { AnyVariables, Client, DocumentInput } from '@urql/core';
import { hasNetwork } from '@/shared/platform/connection';
import { createPauses } from '@/shared/platform/pauses';
import { SLOW_ANSWER_MS } from '@/shared/platform/time-awake';

/**
 * Asks what the conversation can do without: an error, or a while without an answer, gives undefined. Only
 * without a network it waits: nothing could be sent anyway, and the request would lack the resident's answers.
 */
export async function askOrGoOn<Data, Variables extends AnyVariables>(
  client: Client,
  query: DocumentInput<Data, Variables>,
  variables: Variables,
  signal: AbortSignal,
): Promise<Data | undefined> {
  const inTime = { timeLimitMs: SLOW_ANSWER_MS };
  const pause = createPauses();
  while (!signal.aborted) {
    const { data } = await client.query(query, variables, inTime).toPromise();
    if (data && Object.values(data).every((field) => field != null)) return data;
    if (await hasNetwork()) return undefined;
    await pause(signal);
  }
  return undefined;
}
