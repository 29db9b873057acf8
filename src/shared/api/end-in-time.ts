import { makeErrorResult, makeOperation, type Exchange, type Operation } from '@urql/core';
import { filter, makeSubject, map, merge, pipe, tap } from 'wonka';
import { afterTimeAwake, REQUEST_LIMIT_MS } from '@/shared/platform/time-awake';

/**
 * A request that gets no answer in time fails, as if the connection had broken. If it still waits for a token
 * by then, it is never sent. A caller sets another limit with `timeLimitMs` in the context.
 */
export const endInTime: Exchange = ({ forward }) => {
  const overdue = makeSubject<Operation>();
  const clocks = new Map<number, () => void>();
  const stopClock = (key: number) => {
    clocks.get(key)?.();
    clocks.delete(key);
  };

  return (operations$) => {
    const requests$ = pipe(
      operations$,
      tap((operation) => {
        stopClock(operation.key);
        if (operation.kind === 'teardown') return;
        const limit = operation.context.timeLimitMs ?? REQUEST_LIMIT_MS;
        clocks.set(
          operation.key,
          afterTimeAwake(limit, () => overdue.next(operation)),
        );
      }),
    );
    const withdrawals$ = pipe(
      overdue.source,
      map((operation) => makeOperation('teardown', operation)),
    );
    const answers$ = pipe(
      merge([requests$, withdrawals$]),
      forward,
      tap(({ operation }) => stopClock(operation.key)),
    );
    const failures$ = pipe(
      overdue.source,
      filter(({ key }) => clocks.delete(key)),
      map((operation) =>
        makeErrorResult(operation, new Error('The server has not answered in time')),
      ),
    );
    return merge([answers$, failures$]);
  };
};
