import { useEffect, useRef, useSyncExternalStore } from 'react';
import { swallowErrors } from 'design-system';
import { DeviceStorer } from '@/shared/storage/device-storer';

const SAVE_DELAY = 300;
const keyOf = (conversationId: string) => `draft_message_${conversationId}`;

// The store logs its own failures. A draft is not worth more than that.

export const readDraft = (conversationId: string): string => {
  try {
    return DeviceStorer.getItem(keyOf(conversationId)) ?? '';
  } catch {
    return '';
  }
};

const readers = new Set<() => void>();

/** Only spaces leave no draft. */
export const writeDraft = swallowErrors((conversationId: string, text: string) => {
  if (text.trim()) DeviceStorer.setItem(keyOf(conversationId), text);
  else DeviceStorer.removeItem(keyOf(conversationId));
  readers.forEach((read) => read());
});

const subscribe = (read: () => void) => {
  readers.add(read);
  return () => void readers.delete(read);
};

/** What the resident has written in a conversation and not sent, also when that changes. */
export const useDraft = (conversationId: string) =>
  useSyncExternalStore(subscribe, () => readDraft(conversationId));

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
