import { makeOperation, type Exchange, type RequestPolicy } from '@urql/core';
import { map, pipe, tap } from 'wonka';
import { findProblem, isProblem } from './read-answer';

/**
 * When the server couldn't answer a query, the next screen that needs it asks the server again, however fresh
 * the cache is. If all it has is a problem, that isn't shown meanwhile, or "Refresh" on an error page would
 * bring the same page.
 */
export const askAgainAfterFailure: Exchange = ({ forward }) => {
  const policies = new Map<number, RequestPolicy>();
  return (operations$) =>
    pipe(
      operations$,
      map((operation) => {
        const { kind, key, context } = operation;
        // The cache repeats queries by itself, with the context of the first time. Were those sent to
        // the server too, two queries that share a record could set each other off for ever.
        if (kind !== 'query' || context.isAsked) return operation;
        const { requestPolicy } = context;
        const isForServer = requestPolicy !== 'cache-only' && requestPolicy !== 'network-only';
        return makeOperation(kind, operation, {
          ...context,
          isAsked: true,
          requestPolicy: (isForServer && policies.get(key)) || requestPolicy,
        });
      }),
      forward,
      tap(({ operation: { key, context }, data, error }) => {
        const isFromCache = ['hit', 'partial'].includes(context.meta?.cacheOutcome ?? '');
        const isAllProblem = Object.values(data ?? {}).some((answer) =>
          isProblem(answer as object),
        );
        if (isAllProblem) policies.set(key, 'network-only');
        else if (error || findProblem(data)) policies.set(key, 'cache-and-network');
        else if (!isFromCache) policies.delete(key);
      }),
    );
};
