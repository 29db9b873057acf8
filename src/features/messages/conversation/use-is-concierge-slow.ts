import { useEffect, useState } from 'react';
import { readDate } from '@/shared/localization/read-date';
import type { InboxMessage } from '../documents';

const SLOW_MS = 60_000;

/**
 * Whether the resident has waited so long that they can write on. Once they have, it stays so until
 * somebody answers: no further question has to wait for its own minute.
 */
export function useIsConciergeSlow(isAwaiting: boolean, messages: readonly InboxMessage[]) {
  const lastAnswer = messages.filter(({ sentBy }) => sentBy.role !== 'resident').at(-1)?.id ?? '';
  const [slowSince, setSlowSince] = useState<string>();
  const askedAt = readDate(messages.at(-1)?.createdAt)?.getTime();
  useEffect(() => {
    if (!isAwaiting) return undefined;
    // When the phone's clock is behind the server's, the wait counts from now.
    const waited = Math.max(0, Date.now() - (askedAt ?? Date.now()));
    const timer = setTimeout(() => setSlowSince(lastAnswer), Math.max(0, SLOW_MS - waited));
    return () => clearTimeout(timer);
  }, [isAwaiting, askedAt, lastAnswer]);
  return isAwaiting && slowSince === lastAnswer;
}
