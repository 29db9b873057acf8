import { useEffect, useRef } from 'react';
import { MessagesError } from '@/shared/errors/errors';
import { readDate } from '@/shared/localization/read-date';
import { Datadog } from '@/shared/monitoring/datadog';
import type { InboxMessage } from '../documents';

const REPORT_AFTER_MS = 30_000;

type Wait = {
  isAwaitingConcierge: boolean;
  lastMessage: InboxMessage | undefined;
  conversationId: string;
  residencyId: string;
};

/** Tells monitoring, once for each question, that the concierge has left it without an answer. */
export function useConciergeWatchdog({
  isAwaitingConcierge,
  lastMessage,
  conversationId,
  residencyId,
}: Wait) {
  const reported = useRef('');
  const messageId = lastMessage?.id;
  const createdAt = lastMessage?.createdAt;
  useEffect(() => {
    const question = `${conversationId}:${messageId}`;
    const askedAt = readDate(createdAt)?.getTime();
    if (!isAwaitingConcierge || !askedAt || question === reported.current) return undefined;
    const timer = setTimeout(() => {
      const elapsedMs = Date.now() - askedAt;
      if (elapsedMs <= REPORT_AFTER_MS) return;
      reported.current = question;
      Datadog.addError(new MessagesError('Performer stopped responding'), {
        conversationId,
        residencyId,
        elapsedMs,
      });
    }, REPORT_AFTER_MS);
    return () => clearTimeout(timer);
  }, [isAwaitingConcierge, messageId, createdAt, conversationId, residencyId]);
}
