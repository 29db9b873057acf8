import { useCallback, useEffect, useRef, useState } from 'react';
import { swallowErrors } from 'design-system';
import { DeviceStorer } from '@/shared/platform/device-storer';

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

/** An empty text leaves no draft. */
export const writeDraft = swallowErrors((conversationId: string, text: string) => {
  if (text) DeviceStorer.setItem(keyOf(conversationId), text);
  else DeviceStorer.removeItem(keyOf(conversationId));
});

/** What the resident has written in a conversation and not sent. */
export function useDraftMessage(conversationId: string) {
  const [draft, setDraft] = useState(() => readDraft(conversationId));
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(timer.current), [conversationId]);

  return {
    draft,
    /** Stores the last text once nothing more is written for a moment. */
    saveDraft: (text: string) => {
      clearTimeout(timer.current);
      timer.current = setTimeout(() => writeDraft(conversationId, text), SAVE_DELAY);
    },
    clearDraft: () => {
      clearTimeout(timer.current);
      writeDraft(conversationId, '');
    },
    refreshDraft: useCallback(() => setDraft(readDraft(conversationId)), [conversationId]),
  };
}
