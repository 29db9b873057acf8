import type { AnyVariables, Client, DocumentInput, OperationContext } from '@urql/core';

/** What the server has now. Throws when it can't be asked: what the phone knows is no answer here. */
export async function askServer<Data, Variables extends AnyVariables>(
  client: Client,
  query: DocumentInput<Data, Variables>,
  variables: Variables,
  context?: Partial<OperationContext>,
): Promise<Data> {
  const { data, error } = await client
    .query(query, variables, { ...context, requestPolicy: 'network-only' })
    .toPromise();
  if (error || !data) throw error ?? new Error('No answer');
  return data;
}
