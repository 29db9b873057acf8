import { makeOperation, type Exchange, type Operation, type OperationResult } from '@urql/core';
import { filter, makeSubject, map, merge, pipe } from 'wonka';

/**
 * When the server can't be reached, the library takes away what a query has shown, although the cache
 * still holds it. Here the answer stays, and the failure comes with it.
 */
export const keepAnswerOffline =
  (cache: Exchange): Exchange =>
  (input) =>
  (operations$) => {
    const readings = makeSubject<Operation>();
    let reading: { result?: OperationResult } | undefined;

    const readAgain = ({ operation }: OperationResult): unknown => {
      const { context } = operation;
      const own: typeof reading = (reading = {});
      try {
        readings.next(
          makeOperation('query', operation, { ...context, requestPolicy: 'cache-only' }),
        );
      } finally {
        reading = undefined;
      }
      // Of an answer in part, nobody could tell what is missing from what isn't there.
      const isWhole = own.result?.operation.context.meta?.cacheOutcome === 'hit';
      return isWhole ? own.result?.data : undefined;
    };

    return pipe(
      merge([operations$, readings.source]),
      cache(input),
      filter((result) => {
        if (reading) reading.result = result;
        return !reading;
      }),
      map((result) =>
        result.operation.kind === 'query' && result.error?.networkError && !result.data
          ? { ...result, data: readAgain(result) }
          : result,
      ),
    );
  };
