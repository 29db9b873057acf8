import { useEffect, useRef, useState, useSyncExternalStore } from 'react';
import { swallowErrors } from 'design-system';
import { useResidencyId, useUserInfo } from '@/shared/session/session-hooks';
import { ResidentStorer } from '@/shared/storage/resident-storer';
import { isNewConvo } from './inbox-message';

const SAVE_DELAY = 300;
const keyOf = (conversationId: string) => `draft_message_${conversationId}`;

// No failure of the store is worth more than a draft.

export const readDraft = (conversationId: string): string => {
  try {
    return ResidentStorer.getItem(keyOf(conversationId)) ?? '';
  } catch {
    return '';
  }
};

const readers = new Set<() => void>();

/** Only spaces leave no draft. */
export const writeDraft = swallowErrors((conversationId: string, text: string) => {
  if (text.trim()) ResidentStorer.setItem(keyOf(conversationId), text);
  else ResidentStorer.removeItem(keyOf(conversationId));
  readers.forEach((read) => read());
});

const subscribe = (read: () => void) => {
  readers.add(read);
  return () => void readers.delete(read);
};

/** What the resident has written in a conversation and not sent, also when that changes. */
export const useDraft = (conversationId: string) =>
  useSyncExternalStore(subscribe, () => readDraft(conversationId));

/**
 * Under which id a conversation's draft is kept. All new ones have the same id: when the app ends, what was
 * written must not come up in another home, or for whoever signs in next.
 */
export function useDraftId(conversationId: string): string {
  const userId = useUserInfo()?.userId;
  const residencyId = useResidencyId();
  const [owner] = useState(`${userId}/${residencyId}`);
  return isNewConvo(conversationId) ? `${conversationId}/${owner}` : conversationId;
}

/** Keeps what the resident writes in a conversation. */
export function useDraftMessage(conversationId: string) {
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(timer.current), [conversationId]);

  return {
    /** Stores the last text once nothing more is written for a moment. */
    saveDraft: (text: string) => {
      clearTimeout(timer.current);
      timer.current = setTimeout(() => writeDraft(conversationId, text), SAVE_DELAY);
    },
    clearDraft: () => {
      clearTimeout(timer.current);
      writeDraft(conversationId, '');
    },
  };
}
