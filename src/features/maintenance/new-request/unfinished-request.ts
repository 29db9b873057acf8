import { useState } from 'react';
import { useWhen } from '@/shared/hooks/use-when';
import { mayHaveArrived, remove } from '@/shared/outbox/parcels';
import { useLookAfter } from '@/shared/outbox/use-send-once';
import { clearDraft, readDraft } from './intake-draft';
import { findSent, requestSending, type CreatedRequest } from './request-sending';

/** Its end is told, or the resident has given another answer since: what they send next is another request. */
export function letGoOfSent(scope: string) {
  for (const { id, status } of findSent(scope)) if (status !== 'sending') remove(id);
}

export function forgetRequest(scope: string) {
  letGoOfSent(scope);
  clearDraft(scope);
}

/** Whether the resident has told something that isn't sent. What may have been sent is followed on. */
export function isHalfTold(scope: string) {
  const { answers, text } = readDraft(scope);
  const isUnsent = findSent(scope).every(
    (sent) => sent.status === 'failed' && !mayHaveArrived(sent),
  );
  return isUnsent && (answers.length > 0 || text !== '');
}

type Unfinished = { created?: CreatedRequest };

/**
 * What became of the last intake; undefined while the app asks the server. The next one waits for that, or the
 * same fault could be reported twice.
 */
export function useUnfinishedRequest(scope: string) {
  const lookAfter = useLookAfter(requestSending);
  const [unfinished, setUnfinished] = useState<Unfinished | undefined>(() =>
    findSent(scope).length > 0 ? undefined : {},
  );
  useWhen(!unfinished, async () => {
    await lookAfter();
    const arrived = findSent(scope).find(({ status }) => status === 'arrived');
    setUnfinished({ created: arrived?.answer as CreatedRequest | undefined });
  });
  return unfinished;
}
