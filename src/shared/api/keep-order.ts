import { makeOperation, type Exchange } from '@urql/core';
import { filter, map, pipe } from 'wonka';

/**
 * Drops an answer that is older than what shows. Of equal questions, an earlier one may be answered after a
 * later one. And the cache protects what a mutation has changed only against the first answer that was asked
 * for before it, and only until the same is asked again.
 *
 * What was dropped may have brought news beside that: unless the same has been asked since, it is asked again.
 */
export const keepOrder: Exchange = ({ client, forward }) => {
  let turn = 0;
  let changedAt = 0;
  const askedAt = new Map<number, number>();
  const answers = new Map<number, { turn: number; at: number }>();

  const isOld = (key: number, asked: number) => {
    const last = answers.get(key);
    if (!last) return false;
    const hasProtectionEnded = asked <= last.at || askedAt.get(key)! > changedAt;
    return asked < last.turn || (asked <= changedAt && hasProtectionEnded);
  };

  return (operations$) =>
    pipe(
      operations$,
      map((operation) => {
        const { kind, key, context } = operation;
        if (kind !== 'query') return operation;
        askedAt.set(key, (turn += 1));
        return makeOperation(kind, operation, { ...context, turn });
      }),
      forward,
      filter(({ operation, error }) => {
        const { kind, key, context } = operation;
        if (kind === 'mutation') changedAt = turn;
        if (kind !== 'query') return true;
        if (isOld(key, context.turn)) {
          if (askedAt.get(key) === context.turn) client.reexecuteOperation(operation);
          return false;
        }
        if (!error) answers.set(key, { turn: context.turn, at: turn });
        return true;
      }),
    );
};
