import type { AnyVariables, Client, DocumentInput } from '@urql/core';
import { SIDE_ANSWER_MS } from '@/shared/hooks/use-is-awaited';
import { hasNetwork } from '@/shared/platform/connection';
import { askServer } from './ask-server';

/**
 * Asks for what the main thing can do without: an error, or a short while without an answer, gives undefined.
 * Throws only without a network, when the main thing couldn't go on either.
 */
export async function askAside<Data, Variables extends AnyVariables>(
  client: Client,
  query: DocumentInput<Data, Variables>,
  variables: Variables,
): Promise<Data | undefined> {
  try {
    return await askServer(client, query, variables, { timeLimitMs: SIDE_ANSWER_MS });
  } catch (error) {
    if (await hasNetwork()) return undefined;
    throw error;
  }
}
