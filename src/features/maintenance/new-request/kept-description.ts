import type { Client } from '@urql/core';
import { lookAfter, remove } from '@/shared/outbox/outbox';
import { ResidentStorer } from '@/shared/storage/resident-storer';
import {
  findSent,
  requestSending,
  scopeOf,
  type CreatedRequest,
  type Owner,
} from './request-sending';

const keyOf = (owner: Owner) => `${scopeOf(owner)}description`;

/** The phone keeps what is broken, until the request is known to be made or the resident gives it up. */
export const keepDescription = (owner: Owner, description: string) =>
  ResidentStorer.setItem(keyOf(owner), description);

const readDescription = (owner: Owner) => ResidentStorer.getItem(keyOf(owner)) ?? '';

export const hasKeptDescription = (owner: Owner) => readDescription(owner) !== '';

/** Its end is known and told. */
export function forgetRequest(owner: Owner, description: string) {
  const sent = findSent(owner, description);
  if (sent) remove(sent.id);
  if (readDescription(owner) === description) ResidentStorer.removeItem(keyOf(owner));
}

/** The resident closes the intake. What may have been sent is followed on. */
export function giveUpUnsent(owner: Owner) {
  const description = readDescription(owner);
  const sent = findSent(owner, description);
  const isUnsent =
    !sent || (sent.status === 'failed' && (sent.doubt === undefined || sent.isMissing));
  if (isUnsent) forgetRequest(owner, description);
}

/** What became of the last intake, when the app ended it or its sending failed after it was closed. */
export async function findUnfinished(
  owner: Owner,
  client: Client,
): Promise<{ description: string; created?: CreatedRequest }> {
  const description = readDescription(owner);
  const scope = scopeOf(owner, description);
  await lookAfter(requestSending, scope, { client, residencyId: owner.residencyId });
  const sent = findSent(owner, description);
  if (sent?.status === 'arrived') {
    forgetRequest(owner, description);
    return { description: '', created: sent.answer as CreatedRequest };
  }
  // On its way it is no draft.
  return { description: sent?.status === 'sending' ? '' : description };
}
