import { randomUUID } from 'expo-crypto';
import { sendMutation, type Sending } from '@/shared/outbox/sending';
import type { SelectedImage } from '../attachments/selected-image';
import { createConversation, sendMessage } from '../documents';
import { isNewConvo } from '../inbox-message';
import { createOptimisticAttachments } from '../optimistic-message';

/** A message as it was written, with all that it takes to send exactly the same one again. */
export type OutgoingMessage = {
  /** Made here, so that the server knows a message that comes again, and so does the history. */
  id: string;
  conversationId: string;
  text: string | null;
  pendingImages: readonly SelectedImage[];
  attachmentIds: string[];
};

export type CreatedConversation = { id: string; title: string };

/** None when there is nothing to send. */
export function writeMessage(
  conversationId: string,
  text: string,
  images: readonly SelectedImage[],
): OutgoingMessage | undefined {
  const attachmentIds = images.flatMap(({ fileUpload }) => fileUpload?.attachmentId || []);
  if (!text.trim() && attachmentIds.length === 0) return undefined;
  return {
    id: randomUUID(),
    conversationId,
    text: text.trim() || null,
    pendingImages: images,
    attachmentIds,
  };
}

const inputOf = ({ text, attachmentIds }: OutgoingMessage) =>
  attachmentIds.length > 0
    ? { attachmentMessage: { text, attachmentIds } }
    : { textMessage: { text: text ?? '' } };

/** A message to an existing conversation, or the first one of a new one, which then comes back. */
export const messageSending: Sending<OutgoingMessage, CreatedConversation | null> = {
  name: 'message',
  isIdempotent: true,
  isOneOfMany: true,

  async send(message, api) {
    const { residencyId } = api;
    const { id, conversationId, pendingImages } = message;
    // The cache reads the pictures of the phone. The documents don't declare them.
    const optimisticAttachments = createOptimisticAttachments(pendingImages);
    if (isNewConvo(conversationId)) {
      const input = { residencyId, initialMessageId: id, initialMessage: inputOf(message) };
      const variables = { input, optimisticAttachments } as { input: typeof input };
      return sendMutation(api, createConversation, variables, 'InboxConversation');
    }
    const input = { id, conversationId, residencyId, message: inputOf(message) };
    const variables = { input, optimisticAttachments } as { input: typeof input };
    const outcome = await sendMutation(api, sendMessage, variables, 'InboxMessageWrapper');
    return outcome.is === 'arrived' ? { is: 'arrived', answer: null } : outcome;
  },
};
