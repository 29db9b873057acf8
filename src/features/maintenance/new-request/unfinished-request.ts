import type { Client } from '@urql/core';
import { useState } from 'react';
import { useClient } from 'urql';
import { useWhen } from '@/shared/hooks/use-when';
import { lookAfter } from '@/shared/outbox/outbox';
import { endOf, mayHaveArrived, remove, type Parcel } from '@/shared/outbox/parcels';
import { clearDraft, readDraft } from './intake-draft';
import {
  findSent,
  isOutdated,
  requestSending,
  scopeOf,
  type CreatedRequest,
  type Owner,
} from './request-sending';

/** The end is known and told: neither the outbox nor the draft is needed any more. */
export function forgetRequest(owner: Owner) {
  for (const { id } of findSent(owner)) remove(id);
  clearDraft(owner);
}

/** What may have been sent is followed on, whatever the resident closes. */
const isUnsent = (sent: Parcel) => sent.status === 'failed' && !mayHaveArrived(sent);

/** Whether the resident has told something that isn't sent. */
export function isHalfTold(owner: Owner) {
  const { answers, text } = readDraft(owner);
  const last = findSent(owner)
    .filter((sent) => !isUnsent(sent))
    .at(-1);
  const isLeft = !last || (isOutdated(owner, last) && !last.sender);
  return isLeft && (answers.length > 0 || text !== '');
}

export function giveUpUnsent(owner: Owner) {
  if (findSent(owner).every(isUnsent)) return forgetRequest(owner);
  if (!isHalfTold(owner)) return;
  clearDraft(owner);
  // The request that may have arrived is to stay: what is told from now on doesn't take its place.
  for (const { id, status } of findSent(owner)) if (status !== 'arrived') remove(id);
}

type Unfinished = { created?: CreatedRequest };

/** What became of the last intake. The next one waits for that, or the same fault could be reported twice. */
async function findUnfinished(owner: Owner, client: Client): Promise<Unfinished> {
  const { residencyId } = owner;
  await lookAfter(requestSending, scopeOf(owner), { client, residencyId });
  const ends = await Promise.all(findSent(owner).map(({ id }) => endOf(id)));
  // With other answers, the intake goes on, and the request that has arrived is withdrawn when they are sent.
  const arrived = ends.find((end) => end?.status === 'arrived' && !isOutdated(owner, end));
  if (!arrived) return {};
  forgetRequest(owner);
  return { created: arrived.answer as CreatedRequest };
}

/**
 * The request of an earlier intake, if it arrived without an answer. Undefined while the app asks the server.
 */
export function useUnfinishedRequest(owner: Owner) {
  const client = useClient();
  const [unfinished, setUnfinished] = useState<Unfinished | undefined>(() =>
    findSent(owner).length > 0 ? undefined : {},
  );
  const isKnown = unfinished !== undefined;
  useWhen(!isKnown, async () => setUnfinished(await findUnfinished(owner, client)));
  return unfinished;
}
