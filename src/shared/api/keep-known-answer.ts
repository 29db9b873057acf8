import {
  CombinedError,
  makeOperation,
  type Exchange,
  type Operation,
  type OperationResult,
} from '@urql/core';
import { filter, makeSubject, map, merge, pipe } from 'wonka';
import { findProblem } from './read-answer';

type Parts = Record<string, unknown>;

const asError = ({ __typename: code, message }: { __typename?: string; message?: string } = {}) =>
  new CombinedError({
    graphQLErrors: [{ message: message ?? `Received problem ${code}`, extensions: { code } }],
  });

const isEmpty = (data: unknown) => Object.values(data ?? {}).every((answer) => answer == null);

/**
 * What has been answered once stays, whatever a later request brings: no network, an error or a problem.
 * The failure then comes beside the known answer, and the cache is not touched by it. Without this, the
 * library takes away what a query has shown, and keeps a problem in its place. Of an answer with several
 * parts, those that came are new.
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

    /** Takes out what has failed and is known. The cache keeps what it isn't given, beside the new rest. */
    const refuseFailedParts = (result: OperationResult): OperationResult => {
      if (result.operation.kind !== 'query') return result;
      const parts = Object.entries((result.data ?? {}) as Parts);
      const hasFailed = (part: unknown) =>
        part == null ? result.error !== undefined : findProblem(part) !== undefined;
      if (!parts.some(([, part]) => hasFailed(part))) return result;

      const known = (readKnown(result).known ?? {}) as Parts;
      const isRefused = ([name, part]: [string, unknown]) =>
        hasFailed(part) && known[name] != null && !findProblem(known[name]);
      const refused = parts.filter(isRefused);
      if (refused.length === 0) return result;
      const rest = parts.filter((part) => !isRefused(part));
      return {
        ...result,
        data: rest.length > 0 ? Object.fromEntries(rest) : undefined,
        error: result.error ?? asError(findProblem(Object.fromEntries(refused))),
      };
    };

    const isUnanswered = ({ operation, error, data }: OperationResult) =>
      operation.kind === 'query' && error !== undefined && isEmpty(data);

    return pipe(
      merge([operations$, readings.source]),
      cache({
        ...input,
        forward: (requests$) => pipe(input.forward(requests$), map(refuseFailedParts)),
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
