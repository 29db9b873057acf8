import type { Exchange } from '@urql/core';
import { pipe, tap } from 'wonka';
import { findProblem } from './read-answer';
import { tellUnseenChange } from './unseen-change';

/** After this time nobody relies on an answer any more. */
const GOOD_FOR_MS = 300_000;

/** When the server was asked each question, and when it has answered it, by the key of the question. */
const askedAt = new Map<number, number>();
const answeredAt = new Map<number, number>();
let lastNewsAt = 0;

const isPast = (time: number) => time < lastNewsAt || Date.now() - time > GOOD_FOR_MS;

/** The server hasn't been asked this for a while. */
export const isDue = (key: number) => isPast(askedAt.get(key) ?? 0);

/** What the server has said to this may no longer be so. */
export function isOutdated(key: number) {
  const time = answeredAt.get(key);
  return time !== undefined && isPast(time);
}

/** The server has told the resident of something new: whatever was asked before is asked again. */
export function hearNews() {
  lastNewsAt = Date.now();
  tellUnseenChange();
}

/** Stands between the cache and the server, and notes what passes. */
export const noteAge: Exchange = ({ forward }) => {
  // With a new client, a new cache begins.
  askedAt.clear();
  answeredAt.clear();
  return (operations$) =>
    pipe(
      operations$,
      tap(({ kind, key }) => {
        if (kind === 'query') askedAt.set(key, Date.now());
      }),
      forward,
      tap(({ operation: { kind, key }, data, error }) => {
        if (kind === 'query' && !error && !findProblem(data)) answeredAt.set(key, Date.now());
      }),
    );
};
