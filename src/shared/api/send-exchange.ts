import {
  getOperationName,
  makeErrorResult,
  makeResult,
  type Exchange,
  type Operation,
  type OperationResult,
} from '@urql/core';
import { make, pipe, subscribe } from 'wonka';
import { textToSend } from './graphql';

const ownHeaders = {
  accept: 'application/graphql-response+json, application/graphql+json, application/json',
  'content-type': 'application/json',
};

/**
 * Sends operations to the API. Its answers are single JSON texts: the library's own exchange, which also reads
 * those that come in parts, makes every start longer.
 */
export const sendExchange: Exchange = () => (operations$) =>
  make<OperationResult>(({ next }) => {
    const waiting = new Set<{ key: number; controller: AbortController }>();

    async function send(operation: Operation) {
      const request = { key: operation.key, controller: new AbortController() };
      waiting.add(request);
      const result = await ask(operation, request.controller.signal);
      if (waiting.delete(request)) next(result);
    }
    function withdraw({ key }: Operation) {
      for (const request of waiting) {
        if (request.key !== key) continue;
        waiting.delete(request);
        request.controller.abort();
      }
    }

    const { unsubscribe } = pipe(
      operations$,
      subscribe((operation) => {
        if (operation.kind === 'teardown') withdraw(operation);
        else void send(operation);
      }),
    );
    return unsubscribe;
  });

async function ask(operation: Operation, signal: AbortSignal): Promise<OperationResult> {
  const { context, query, variables } = operation;
  const { headers } = context.fetchOptions as { headers: Record<string, string> };
  let response: Response | undefined;
  try {
    response = await (context.fetch ?? fetch)(context.url, {
      method: 'POST',
      headers: withOwnHeaders(headers),
      body: JSON.stringify({
        operationName: getOperationName(query),
        query: textToSend(query),
        variables,
      }),
      signal,
    });
    return makeResult(operation, readJson(await response.text(), response), response);
  } catch (error) {
    const reason = response && !response.ok && response.statusText;
    return makeErrorResult(operation, reason ? new Error(reason) : (error as Error), response);
  }
}

/** In lower case, so that a later header replaces an earlier one that is written differently. */
function withOwnHeaders(headers: Record<string, string>) {
  const all: Record<string, string> = { ...ownHeaders };
  for (const name in headers) all[name.toLowerCase()] = headers[name]!;
  return all;
}

function readJson(text: string, response: Response) {
  try {
    return JSON.parse(text);
  } catch (error) {
    // Whatever answers in the API's place says why.
    const type = response.headers.get('Content-Type');
    throw type?.startsWith('text/') ? new Error(text) : error;
  }
}
