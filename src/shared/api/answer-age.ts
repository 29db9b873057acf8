import type { Client, Exchange } from '@urql/core';
import { pipe, tap } from 'wonka';
import { findProblem } from './read-answer';
import { tellUnseenChange } from './unseen-change';

/** After this time nobody relies on an answer any more. */
const GOOD_FOR_MS = 300_000;

/** When a client has asked each question, and when the server has answered it, by the key of the question. */
type Ages = { askedAt: Map<number, number>; answeredAt: Map<number, number> };

// With a new client, a new cache begins.
const ages = new WeakMap<Client, Ages>();
let lastNewsAt = 0;

const isPast = (time: number) => time < lastNewsAt || Date.now() - time > GOOD_FOR_MS;

/** The server hasn't been asked this for a while. */
export const isDue = (client: Client, key: number) =>
  isPast(ages.get(client)?.askedAt.get(key) ?? 0);

/** What the server has said to this may no longer be so. */
export function isOutdated(client: Client, key: number) {
  const time = ages.get(client)?.answeredAt.get(key);
  return time !== undefined && isPast(time);
}

/** What the server knows may have changed unheard: whatever was asked before is asked again. */
export function hearNews() {
  lastNewsAt = Date.now();
  tellUnseenChange();
}

/** Stands between the cache and the server, and notes what passes. */
export const noteAge: Exchange = ({ client, forward }) => {
  const { askedAt, answeredAt }: Ages = { askedAt: new Map(), answeredAt: new Map() };
  ages.set(client, { askedAt, answeredAt });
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
