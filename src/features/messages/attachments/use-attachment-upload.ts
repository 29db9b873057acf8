import { randomUUID } from 'expo-crypto';
import { useRef, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { useClient } from 'urql';
import type { PickResult } from './picked-attachment';
import type { SelectedImage } from './selected-image';
import { requestAttachmentUpload, uploadImagesToS3 } from './upload-attachment';
import { usePickFile } from './use-pick-file';
import { usePickImage, type PickImageOptions } from './use-pick-image';

/** The pictures of the composer. Each is uploaded as soon as it is picked. */
export function useAttachmentUpload(residencyId: string) {
  const { t } = useTranslation('messages', { keyPrefix: 'conversationPage.errors' });
  const client = useClient();
  const { pickImage } = usePickImage();
  const { pickFile } = usePickFile();
  const [selectedImages, setSelectedImages] = useState<readonly SelectedImage[]>([]);
  const [fileValidationError, setFileValidationError] = useState('');
  // What comes back for a picture that is no longer wanted changes nothing.
  const removed = useRef(new Set<string>());

  const clearFileValidationError = () => setFileValidationError('');
  const handleRemoveImage = (id: string) => {
    removed.current.add(id);
    setSelectedImages((images) => images.filter((image) => image.id !== id));
  };
  const update = (id: string, changes: Partial<SelectedImage>) =>
    setSelectedImages((images) =>
      images.map((image) => (image.id === id ? { ...image, ...changes } : image)),
    );

  const giveUp = (id: string, error: string) => {
    if (removed.current.has(id)) return;
    handleRemoveImage(id);
    setFileValidationError(error);
  };

  const add = async (pick: (options: PickImageOptions) => Promise<PickResult>) => {
    const id = randomUUID();
    const isRemoved = () => removed.current.has(id);

    clearFileValidationError();
    let isShown = false;
    const show = (photo: Pick<SelectedImage, 'uri' | 'base64' | 'mimeType'>) => {
      const { uri, base64, mimeType } = photo;
      isShown = true;
      setSelectedImages((images) => [
        ...images,
        { id, uri, base64, mimeType, uploadStatus: 'uploading' },
      ]);
    };
    const result = await pick({ onHeicSelected: show });
    if (result.status === 'cancelled') return handleRemoveImage(id);
    if (result.status === 'error') return giveUp(id, result.error);

    const { attachment } = result;
    const { base64, mimeType } = attachment;
    if (isRemoved()) return undefined;
    if (isShown) update(id, { base64, mimeType });
    else show(attachment);
    try {
      const fileUpload = await requestAttachmentUpload(attachment, residencyId, client);
      if (isRemoved()) return undefined;
      if (!fileUpload) return giveUp(id, t('uploadFailed'));
      update(id, { fileUpload });
      await uploadImagesToS3(base64, fileUpload);
      return update(id, { uploadStatus: 'success' });
    } catch {
      return giveUp(id, t('uploadFailed'));
    }
  };

  return {
    selectedImages,
    /** A text to show, or the empty text. */
    fileValidationError,
    clearFileValidationError,
    handleImageUpload: (isFromCamera: boolean) =>
      add((options) => pickImage(isFromCamera, options)),
    handleFileUpload: () => add(pickFile),
    handleRemoveImage,
    handleUnreadableImage: (id: string) => giveUp(id, t('unexpectedError')),
    hasUploadingImages: selectedImages.some(({ uploadStatus }) => uploadStatus === 'uploading'),
    hasSuccessfulUploads: selectedImages.some(({ uploadStatus }) => uploadStatus === 'success'),
  };
}
