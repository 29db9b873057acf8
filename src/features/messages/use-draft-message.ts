import { useState, useSyncExternalStore } from 'react';
import { swallowErrors } from 'design-system';
import { useResidencyId, useUserInfo } from '@/shared/session/session-hooks';
import { ResidentStorer } from '@/shared/storage/resident-storer';
import { addImages, moveImages } from './attachments/selected-images';
import type { OutgoingMessage } from './conversation/outgoing-message';
import { isNewConvo } from './inbox-message';

const keyOf = (conversationId: string) => `draft_message_${conversationId}`;

// No failure of the store is worth more than a draft.

const readDraft = (draftId: string): string => {
  try {
    return ResidentStorer.getItem(keyOf(draftId)) ?? '';
  } catch {
    return '';
  }
};

const readers = new Set<() => void>();

const writeDraft = swallowErrors((draftId: string, text: string) => {
  if (text) ResidentStorer.setItem(keyOf(draftId), text);
  else ResidentStorer.removeItem(keyOf(draftId));
  readers.forEach((read) => read());
});

const subscribe = (read: () => void) => {
  readers.add(read);
  return () => void readers.delete(read);
};

/** The first message has made its conversation: what was written since goes on in that one. */
export function moveDraft(draftId: string, nextId: string) {
  writeDraft(nextId, readDraft(draftId));
  writeDraft(draftId, '');
  moveImages(draftId, nextId);
}

/** A message that couldn't be sent goes back where it was written, above what stands there by now. */
export function takeBack(draftId: string, { text, pendingImages }: OutgoingMessage) {
  writeDraft(draftId, [text, readDraft(draftId)].filter(Boolean).join('\n'));
  // Uploaded anew: the server may have forgotten them since.
  addImages(pendingImages.map((image) => ({ ...image, draftId, uploadStatus: 'failed' })));
}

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

/** What the resident has written in a conversation and not sent: one text, on however many screens. */
export const useDraftMessage = (draftId: string) => ({
  draft: useSyncExternalStore(subscribe, () => readDraft(draftId)),
  saveDraft: (text: string) => writeDraft(draftId, text),
});
