import { randomUUID } from 'expo-crypto';
import { useEffect, useEffectEvent, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { useClient } from 'urql';
import { useStore } from 'zustand';
import { useShallow } from 'zustand/react/shallow';
import { acceptFile, HEIC_TYPES } from '@/shared/file-picking/accept-file';
import type { FileSource, PickedFile } from '@/shared/file-picking/pick-file';
import { useFilePicker } from '@/shared/file-picking/use-file-picker';
import { Datadog } from '@/shared/monitoring/datadog';
import { onReconnect } from '@/shared/platform/connection';
import { readFile } from '@/shared/platform/read-file';
import { copyPicture } from './copy-picture';
import {
  addImages,
  allImages,
  hasImage,
  imageStore,
  removeImage,
  updateImage,
  type ImageProblem,
} from './selected-images';
import { requestAttachmentUpload, uploadImagesToS3 } from './upload-attachment';
import { useOfferCameraSettings } from './use-offer-camera-settings';

/** 12 MB, as the texts call it. */
export const MAX_FILE_SIZE_BYTES = 12 * 1024 * 1024;
export const SUPPORTED_IMAGE_TYPES = ['image/jpeg', 'image/png', 'image/gif', 'image/webp'];

const rules = { types: SUPPORTED_IMAGE_TYPES, maxSize: MAX_FILE_SIZE_BYTES };
const pickerTypes = [...SUPPORTED_IMAGE_TYPES, ...HEIC_TYPES];

/** What is said of a file that can't be taken, and of a picker that doesn't open. */
const errors = {
  unreadable: 'unexpectedError',
  unsupportedType: 'unsupportedFileType',
  tooLarge: 'fileSizeTooLarge',
  camera: 'cameraError',
  library: 'imageLibraryError',
  documents: 'filePickerError',
} as const;

type Attachments = { residencyId: string; conversationId: string; draftId: string };

/** The pictures of a conversation's composer. Each is uploaded as soon as it is picked. */
export function useAttachmentUpload({ residencyId, conversationId, draftId }: Attachments) {
  const { t } = useTranslation('messages', { keyPrefix: 'conversationPage.errors' });
  const client = useClient();
  const offerCameraSettings = useOfferCameraSettings();
  const images = useStore(
    imageStore(),
    useShallow((state) => state.images.filter((image) => image.draftId === draftId)),
  );
  const selectedImages = images.filter(({ problem }) => !problem);
  const [pickerError, setPickerError] = useState<(typeof errors)[FileSource]>();

  const clearFileValidationError = () => {
    setPickerError(undefined);
    for (const { id, problem, isFailureTold } of images) {
      if (problem) removeImage(id);
      else if (isFailureTold) updateImage(id, { isFailureTold: false });
    }
  };
  const refuse = (id: string, problem: ImageProblem) => updateImage(id, { problem });
  /** It waits for a network, or for the resident to try again. */
  const postpone = (id: string) => updateImage(id, { uploadStatus: 'failed', isFailureTold: true });

  const upload = async (id: string, picked: PickedFile) => {
    const file = await acceptFile(picked, rules);
    // It was removed meanwhile.
    if (!hasImage(id)) return undefined;
    if (typeof file === 'string') return refuse(id, errors[file]);
    updateImage(id, { mimeType: file.mimeType });
    const copying = copyPicture(file.uri);

    const bytes = await readFile(file.uri).catch((error: unknown) =>
      // An old message, under which monitoring counts this failure.
      Datadog.logError('Failed to encode URI to base64', { uri: file.uri, error }),
    );
    if (!bytes) return refuse(id, 'unexpectedError');
    try {
      const slot = await requestAttachmentUpload(file, bytes, residencyId, client);
      if (!hasImage(id)) return undefined;
      if (!slot) return postpone(id);
      await uploadImagesToS3(bytes, slot);
      const { attachmentId, filename } = slot;
      const fileUpload = { attachmentId, filename };
      return updateImage(id, { fileUpload, uploadStatus: 'success', copy: await copying });
    } catch {
      return postpone(id);
    }
  };

  /** Uploads what waits for it. */
  const uploadAll = async () => {
    const waiting = allImages().filter(
      (image) => image.draftId === draftId && image.uploadStatus === 'failed' && !image.problem,
    );
    for (const { id } of waiting) {
      updateImage(id, { uploadStatus: 'uploading', isFailureTold: false });
    }
    // One after another: together they would take as long, and all of the phone's memory.
    for (const { id, picked } of waiting) {
      if (picked) await upload(id, picked);
      else refuse(id, 'unexpectedError');
    }
  };
  const goOn = useEffectEvent(() => void uploadAll());
  useEffect(() => {
    goOn();
    return onReconnect(goOn);
  }, []);

  const add = (picked: PickedFile) => {
    addImages([
      {
        id: randomUUID(),
        draftId,
        uri: picked.uri,
        mimeType: picked.mimeType ?? '',
        fileName: picked.fileName ?? undefined,
        uploadStatus: 'failed',
        picked,
      },
    ]);
    return uploadAll();
  };
  const pickFile = useFilePicker(`message in ${conversationId}`, (photo) => void add(photo));
  const pick = async (source: FileSource) => {
    clearFileValidationError();
    const result = await pickFile(source, { types: pickerTypes });
    if (result.status === 'picked') await add(result.file);
    if (result.status === 'unavailable') setPickerError(errors[source]);
    // When the resident has refused the camera just now, they aren't asked again.
    if (result.status === 'denied' && !result.isNew) offerCameraSettings();
  };

  return {
    selectedImages,
    /** A text to show, or the empty text. */
    fileValidationError: [
      ...new Set([
        ...(pickerError ? [t(pickerError)] : []),
        ...images.flatMap(({ problem, isFailureTold }) => {
          const text = problem ?? (isFailureTold && 'uploadFailed');
          return text ? t(text) : [];
        }),
      ]),
    ].join(' '),
    clearFileValidationError,
    handleImageUpload: (isFromCamera: boolean) => pick(isFromCamera ? 'camera' : 'library'),
    handleFileUpload: () => pick('documents'),
    handleRemoveImage: removeImage,
    handleRetry: uploadAll,
    /** The message waits for all of them, or one could be missing without a word. */
    hasUploadingImages: selectedImages.some(({ uploadStatus }) => uploadStatus !== 'success'),
  };
}
