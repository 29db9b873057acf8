import {
  CombinedError,
  makeOperation,
  type Exchange,
  type Operation,
  type OperationResult,
} from '@urql/core';
import { filter, makeSubject, map, merge, pipe } from 'wonka';
import { findProblem } from './read-answer';

const isEmpty = (data: unknown) => Object.values(data ?? {}).every((answer) => answer == null);

/**
 * What has been answered once stays, whatever a later request brings: no network, an error or a problem.
 * The failure then comes beside the known answer, and the cache is not touched by it. Without this, the
 * library takes away what a query has shown, and keeps a problem in its place.
 */
export const keepKnownAnswer =
  (cache: Exchange): Exchange =>
  (input) =>
  (operations$) => {
    const readings = makeSubject<Operation>();
    let reading: { result?: OperationResult } | undefined;

    const readKnown = ({ operation }: OperationResult) => {
      const { context } = operation;
      const own: typeof reading = (reading = {});
      try {
        readings.next(
          makeOperation('query', operation, { ...context, requestPolicy: 'cache-only' }),
        );
      } finally {
        reading = undefined;
      }
      const { data, operation: read } = own.result ?? {};
      // Of an answer in part, nobody could tell what is missing from what isn't there.
      const isWhole = read?.context.meta?.cacheOutcome === 'hit';
      return { known: data as unknown, shown: isWhole ? (data as unknown) : undefined };
    };

    const refuseProblem = (result: OperationResult): OperationResult => {
      if (result.operation.kind !== 'query') return result;
      const problem = findProblem(result.data);
      if (!problem) return result;
      const { known } = readKnown(result);
      if (isEmpty(known) || findProblem(known)) return result;
      const { __typename: code, message = `Received problem ${code}` } = problem;
      const error = new CombinedError({ graphQLErrors: [{ message, extensions: { code } }] });
      return { ...result, data: undefined, error };
    };

    const isUnanswered = ({ operation, error, data }: OperationResult) =>
      operation.kind === 'query' && error !== undefined && isEmpty(data);

    return pipe(
      merge([operations$, readings.source]),
      cache({
        ...input,
        forward: (requests$) => pipe(input.forward(requests$), map(refuseProblem)),
      }),
      filter((result) => {
        if (reading) reading.result = result;
        return !reading;
      }),
      map((result) =>
        isUnanswered(result) ? { ...result, data: readKnown(result).shown } : result,
      ),
    );
  };
