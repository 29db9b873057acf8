import {
  createRequest,
  type AnyVariables,
  type Client,
  type DocumentInput,
  type OperationContext,
} from '@urql/core';

// Higher than the keys of all other queries.
let lastKey = 2 ** 32;

/** Asks the server, never the cache. Throws when the server gives no answer. */
export async function askServer<Data, Variables extends AnyVariables>(
  client: Client,
  query: DocumentInput<Data, Variables>,
  variables: Variables,
  context?: Partial<OperationContext>,
): Promise<Data> {
  // With the usual key, a late answer to what a screen has asked before would pass for this one.
  const request = { ...createRequest(query, variables), key: (lastKey += 1) };
  const { data, error } = await client
    .executeQuery<Data, Variables>(request, { ...context, requestPolicy: 'network-only' })
    .toPromise();
  if (error || !data) throw error ?? new Error('No answer');
  return data;
}
