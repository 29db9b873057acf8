import type { Client } from '@urql/core';
import { lookAfter, remove, type Parcel } from '@/shared/outbox/outbox';
import { clearDraft, descriptionIn, readDraft } from './intake-draft';
import {
  findSent,
  requestSending,
  scopeOf,
  settled,
  type CreatedRequest,
  type Owner,
} from './request-sending';

/** The phone keeps the draft until the request is known to be made, or the resident gives it up. */
const readDescription = (owner: Owner) => descriptionIn(readDraft(owner));

export const hasKeptDescription = (owner: Owner) => readDescription(owner) !== '';
export const isKept = (owner: Owner, description: string) => readDescription(owner) === description;

/** As far as the server can tell. */
export const isUnsent = ({ status, doubt, isMissing }: Parcel) =>
  status === 'failed' && (doubt === undefined || isMissing === true);

/** Its end is known and told. */
export function forgetRequest(owner: Owner, description: string) {
  const sent = findSent(owner, description);
  if (sent) remove(sent.id);
  if (isKept(owner, description)) clearDraft(owner);
}

/** The resident closes the intake. What may have been sent is followed on. */
export function giveUpUnsent(owner: Owner) {
  const description = readDescription(owner);
  const sent = findSent(owner, description);
  if (!sent || isUnsent(sent)) forgetRequest(owner, description);
}

/** What became of the last intake, when the app ended it or its sending failed after it was closed. */
export async function findUnfinished(
  owner: Owner,
  client: Client,
): Promise<{ description: string; created?: CreatedRequest }> {
  const description = readDescription(owner);
  const last = findSent(owner, description);
  // This run of the app is still sending it: it is no draft.
  if (last?.status === 'sending' && last.sender) return { description: '' };
  const { residencyId } = owner;
  await lookAfter(requestSending, scopeOf(owner, description), { client, residencyId });
  const sent = await settled(owner, description);
  if (sent?.status !== 'arrived') return { description };
  forgetRequest(owner, description);
  return { description: '', created: sent.answer as CreatedRequest };
}
