import { makeOperation, type Exchange } from '@urql/core';
import { filter, map, pipe } from 'wonka';

/**
 * When the answer to an earlier request comes after that to a later, equal one, it is dropped, for it is
 * older than what shows.
 */
export const keepOrder: Exchange = ({ forward }) => {
  let turn = 0;
  const answered = new Map<number, number>();
  return (operations$) =>
    pipe(
      operations$,
      map((operation) => {
        const { kind, key, context } = operation;
        if (kind === 'teardown') answered.delete(key);
        return kind === 'query'
          ? makeOperation(kind, operation, { ...context, turn: (turn += 1) })
          : operation;
      }),
      forward,
      filter(({ operation: { kind, key, context }, error }) => {
        if (kind !== 'query') return true;
        if (context.turn < (answered.get(key) ?? 0)) return false;
        if (!error) answered.set(key, context.turn);
        return true;
      }),
    );
};
