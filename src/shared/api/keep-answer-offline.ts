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
    let isReading = false;
    let reading: OperationResult | undefined;

    const readAgain = ({ operation }: OperationResult): unknown => {
      isReading = true;
      readings.next(
        makeOperation('query', operation, { ...operation.context, requestPolicy: 'cache-only' }),
      );
      isReading = false;
      // Of an answer in part, nobody could tell what is missing from what isn't there.
      const isWhole = reading?.operation.context.meta?.cacheOutcome === 'hit';
      return isWhole ? reading?.data : undefined;
    };

    return pipe(
      merge([operations$, readings.source]),
      cache(input),
      filter((result) => {
        if (isReading) reading = result;
        return !isReading;
      }),
      map((result) =>
        result.operation.kind === 'query' && result.error?.networkError && !result.data
          ? { ...result, data: readAgain(result) }
          : result,
      ),
    );
  };
