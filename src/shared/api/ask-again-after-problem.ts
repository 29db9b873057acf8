import { makeOperation, type Exchange } from '@urql/core';
import { map, pipe, tap } from 'wonka';
import { isProblem } from './read-answer';

/**
 * A problem is an answer, so the cache keeps it. A query that last got one asks the server, and only
 * the server, when a screen next asks: "Refresh" on an error page would otherwise show the same page.
 */
export const askAgainAfterProblem: Exchange = ({ forward }) => {
  const answeredWithProblem = new Set<number>();
  return (operations$) =>
    pipe(
      operations$,
      map((operation) => {
        const { kind, key, context } = operation;
        // The cache repeats queries by itself, with the context of the first time. Were those sent to
        // the server too, two queries that share a record could set each other off for ever.
        if (kind !== 'query' || context.isAsked) return operation;
        const goesToServer = answeredWithProblem.has(key) && context.requestPolicy !== 'cache-only';
        return makeOperation(kind, operation, {
          ...context,
          isAsked: true,
          requestPolicy: goesToServer ? 'network-only' : context.requestPolicy,
        });
      }),
      forward,
      tap(({ operation, data }) => {
        // A request that failed is no answer: the cache still holds the problem.
        if (!data) return;
        if (Object.values(data).some((answer) => isProblem(answer as object))) {
          answeredWithProblem.add(operation.key);
        } else answeredWithProblem.delete(operation.key);
      }),
    );
};
