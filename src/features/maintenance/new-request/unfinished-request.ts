import type { Client } from '@urql/core';
import { lookAfter } from '@/shared/outbox/outbox';
import { endOf, hasFailedForSure, remove } from '@/shared/outbox/parcels';
import { clearDraft } from './intake-draft';
import {
  findSent,
  requestSending,
  scopeOf,
  type CreatedRequest,
  type Owner,
} from './request-sending';

/** Its end is known and told: neither the outbox nor the draft is needed any more. */
export function forgetRequest(owner: Owner) {
  const sent = findSent(owner);
  if (sent) remove(sent.id);
  clearDraft(owner);
}

/** The resident closes the intake. What may have been sent is followed on. */
export function giveUpUnsent(owner: Owner) {
  const sent = findSent(owner);
  if (!sent || hasFailedForSure(sent)) forgetRequest(owner);
}

/**
 * What became of the last intake. The next one begins when that is known: else the same fault could be
 * reported twice, or the manager be let in against what is answered now.
 */
export async function findUnfinished(
  owner: Owner,
  client: Client,
): Promise<{ created?: CreatedRequest }> {
  const { residencyId } = owner;
  await lookAfter(requestSending, scopeOf(owner), { client, residencyId });
  const { id } = findSent(owner) ?? {};
  const sent = id === undefined ? undefined : await endOf(id);
  if (sent?.status !== 'arrived') return {};
  forgetRequest(owner);
  return { created: sent.answer as CreatedRequest };
}
