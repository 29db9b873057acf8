import {
  createRequest,
  type AnyVariables,
  type Client,
  type DocumentInput,
  type OperationContext,
} from '@urql/core';

// The keys of other questions are below this.
let lastKey = 2 ** 32;

/** What the server has now. Throws when it can't be asked: what the phone knows is no answer here. */
export async function askServer<Data, Variables extends AnyVariables>(
  client: Client,
  query: DocumentInput<Data, Variables>,
  variables: Variables,
  context?: Partial<OperationContext>,
): Promise<Data> {
  // Under the key that it shares with the screens, the answer to what one of them has asked before would
  // pass for this one.
  const request = { ...createRequest(query, variables), key: (lastKey += 1) };
  const { data, error } = await client
    .executeQuery<Data, Variables>(request, { ...context, requestPolicy: 'network-only' })
    .toPromise();
  if (error || !data) throw error ?? new Error('No answer');
  return data;
}
