import type { VariablesOf } from 'gql.tada';
import type { SelectedImage } from '../attachments/selected-image';
import type { createConversation, sendMessage } from '../documents';
import { createOptimisticAttachments, type OptimisticAttachment } from '../optimistic-message';

type SendInput = VariablesOf<typeof sendMessage>['input'];
type CreateInput = VariablesOf<typeof createConversation>['input'];

/** A picture of a message that has failed. */
export type PendingImage = { id: string; uri: string; accessibilityLabel: string };

/** A message on its way, with all that it takes to send exactly the same one again. */
export type OutgoingMessage = {
  id: string;
  text: string | null;
  pendingImages: PendingImage[];
  retryPayload: { optimisticAttachments: OptimisticAttachment[] } & (
    { type: 'send'; input: SendInput } | { type: 'create'; createInput: CreateInput }
  );
};

const attachmentIdsOf = (images: readonly SelectedImage[]) =>
  images.flatMap(({ uploadStatus, fileUpload }) =>
    uploadStatus === 'success' && fileUpload?.attachmentId ? [fileUpload.attachmentId] : [],
  );

export const processMessageInput = (text: string, images: readonly SelectedImage[]) => {
  const textContent = text.trim();
  const attachmentIds = attachmentIdsOf(images);
  return {
    textContent,
    attachmentIds,
    optimisticAttachments: createOptimisticAttachments(images),
    message:
      attachmentIds.length > 0
        ? { attachmentMessage: { text: textContent || null, attachmentIds } }
        : { textMessage: { text: textContent } },
  };
};

export const toPendingImages = (images: readonly SelectedImage[]): PendingImage[] =>
  images
    .filter(({ mimeType }) => mimeType.startsWith('image/'))
    .map(({ uri, fileUpload }) => ({
      id: fileUpload?.attachmentId || uri,
      uri,
      accessibilityLabel: fileUpload?.filename ?? '',
    }));
