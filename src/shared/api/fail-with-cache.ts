import {
  CombinedError,
  makeErrorResult,
  makeOperation,
  type Exchange,
  type Operation,
  type OperationResult,
} from '@urql/core';
import { make, makeSubject, merge, pipe, subscribe, type Source } from 'wonka';
import { Datadog } from '@/shared/monitoring/datadog';

/** Hands on each value. When that throws, it hands on what `replace` gives for it. */
const replaceOnFault = <Value>(
  values$: Source<Value>,
  replace: (value: Value, error: CombinedError) => Value,
) =>
  make<Value>(({ next }) => {
    const handOn = (value: Value) => {
      try {
        next(value);
      } catch (fault) {
        Datadog.addError(fault);
        next(replace(value, new CombinedError({ graphQLErrors: [fault as Error] })));
      }
    };
    return pipe(values$, subscribe(handOn)).unsubscribe;
  });

/**
 * What the cache throws, as on an answer that it can't read or in a feature's update, is the answer: a failure.
 * Nobody else would end the wait, for the time limits lie below the cache.
 */
export const failWithCache =
  (cache: Exchange): Exchange =>
  (input) => {
    const failures = makeSubject<OperationResult>();
    const withdraw = (operation: Operation, error: CombinedError) => {
      failures.next({ ...makeErrorResult(operation, error), error });
      return makeOperation('teardown', operation);
    };
    const fail = (result: OperationResult, error: CombinedError) => ({
      ...result,
      data: undefined,
      error,
    });
    const answer = cache({
      ...input,
      forward: (requests$) => replaceOnFault(input.forward(requests$), fail),
    });
    return (operations$) => merge([failures.source, answer(replaceOnFault(operations$, withdraw))]);
  };
