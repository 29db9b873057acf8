import type { Client } from '@urql/core';
import { useState } from 'react';
import { useClient } from 'urql';
import { useWhen } from '@/shared/hooks/use-when';
import { lookAfter } from '@/shared/outbox/outbox';
import { endOf, mayHaveArrived, remove } from '@/shared/outbox/parcels';
import { clearDraft } from './intake-draft';
import {
  findSent,
  requestSending,
  scopeOf,
  type CreatedRequest,
  type Owner,
} from './request-sending';

/** The end is known and told: neither the outbox nor the draft is needed any more. */
export function forgetRequest(owner: Owner) {
  const sent = findSent(owner);
  if (sent) remove(sent.id);
  clearDraft(owner);
}

/** The resident closes the intake. What may have been sent is followed on. */
export function giveUpUnsent(owner: Owner) {
  const sent = findSent(owner);
  if (!sent || (sent.status === 'failed' && !mayHaveArrived(sent))) forgetRequest(owner);
}

type Unfinished = { created?: CreatedRequest };

/** What became of the last intake. The next one waits for that, or the same fault could be reported twice. */
async function findUnfinished(owner: Owner, client: Client): Promise<Unfinished> {
  const { residencyId } = owner;
  await lookAfter(requestSending, scopeOf(owner), { client, residencyId });
  const { id } = findSent(owner) ?? {};
  const sent = id === undefined ? undefined : await endOf(id);
  if (sent?.status !== 'arrived') return {};
  forgetRequest(owner);
  return { created: sent.answer as CreatedRequest };
}

/**
 * The request of an earlier intake, if it arrived without an answer. Undefined while the app asks the server.
 */
export function useUnfinishedRequest(owner: Owner) {
  const client = useClient();
  const [unfinished, setUnfinished] = useState<Unfinished | undefined>(() =>
    findSent(owner) ? undefined : {},
  );
  const isKnown = unfinished !== undefined;
  useWhen(!isKnown, async () => setUnfinished(await findUnfinished(owner, client)));
  return unfinished;
}
