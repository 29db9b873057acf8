import { randomUUID } from 'expo-crypto';
import type { SelectedImage } from './attachments/selected-image';

/** A picture as the phone holds it, shown until the server's copy is known. */
export type OptimisticAttachment = { uri: string; mimeType: string; fileName: string };

export const createOptimisticAttachments = (
  images: readonly SelectedImage[],
): OptimisticAttachment[] =>
  images
    .filter(({ uploadStatus }) => uploadStatus === 'success')
    .map(({ uri, copy = uri, mimeType }) => ({
      uri: copy,
      mimeType,
      fileName: uri.slice(uri.lastIndexOf('/') + 1),
    }));

type SentMessage = {
  messageId: string;
  text?: string | null;
  optimisticAttachments: readonly OptimisticAttachment[];
  residencyId: string;
  isAttachmentMessage: boolean;
};

/** A message as it is shown from the moment it is sent until the server answers. */
export function createOptimisticMessage({
  messageId,
  text = null,
  optimisticAttachments,
  residencyId,
  isAttachmentMessage,
}: SentMessage) {
  const common = {
    id: messageId,
    createdAt: new Date().toISOString(),
    sentBy: { __typename: 'InboxParticipant', id: residencyId, role: 'resident' },
  } as const;
  if (!isAttachmentMessage) {
    return { __typename: 'InboxTextMessage', ...common, text: text ?? '' } as const;
  }
  return {
    __typename: 'InboxAttachmentMessage',
    ...common,
    // The cache reads an expected answer by the field's name, and any other by its alias.
    text,
    textAttachment: text,
    attachments: optimisticAttachments.map(({ uri, mimeType, fileName }) => ({
      __typename: 'InboxFileAttachment' as const,
      id: `optimistic-attachment-${randomUUID()}`,
      fileName,
      mimeType,
      url: uri,
      blurHash: null,
    })),
  } as const;
}
