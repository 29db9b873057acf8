import { makeOperation, type Exchange } from '@urql/core';
import { map, pipe } from 'wonka';

/**
 * The cache repeats a query whose records have changed, and would then ask the server for what is
 * missing, even when the query may only be answered from the cache. Here such a query stays one.
 */
export const keepToCache: Exchange =
  ({ forward }) =>
  (operations$) =>
    pipe(
      operations$,
      map((operation) => {
        const { kind, context } = operation;
        const isForCache =
          context.isForCache ?? (context.requestPolicy === 'cache-only' && context.skipUpgrade);
        return kind === 'query' && isForCache
          ? makeOperation(kind, operation, { ...context, isForCache, requestPolicy: 'cache-only' })
          : operation;
      }),
      forward,
    );
