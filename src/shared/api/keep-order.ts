import { makeOperation, type Exchange } from '@urql/core';
import { filter, map, pipe } from 'wonka';

/**
 * Drops an answer that is older than what shows. Of equal questions, an earlier one may be answered after a
 * later one. And what a mutation has changed is kept by the cache from the first late answer, not from that
 * to a second question that was on its way beside it.
 */
export const keepOrder: Exchange = ({ forward }) => {
  let turn = 0;
  let turnOfChange = 0;
  const answered = new Map<number, { turn: number; at: number }>();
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
        if (kind === 'mutation') turnOfChange = turn;
        if (kind !== 'query') return true;
        const last = answered.get(key) ?? { turn: 0, at: 0 };
        if (context.turn < last.turn) return false;
        if (context.turn <= Math.min(last.at, turnOfChange)) return false;
        if (!error) answered.set(key, { turn: context.turn, at: turn });
        return true;
      }),
    );
};
