import { randomUUID } from 'expo-crypto';
import { useEffect, useEffectEvent, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { useClient } from 'urql';
import { useStore } from 'zustand';
import { useShallow } from 'zustand/react/shallow';
import { acceptFile, HEIC_TYPES } from '@/shared/file-picking/accept-file';
import type { FileSource, PickedFile } from '@/shared/file-picking/pick-files';
import { useFilePicker } from '@/shared/file-picking/use-file-picker';
import { Datadog } from '@/shared/monitoring/datadog';
import { readFile } from '@/shared/platform/read-file';
import { copyPicture } from './copy-picture';
import {
  addImages,
  hasImage,
  imageStore,
  removeImage,
  updateImage,
  type ImageProblem,
  type WaitingImage,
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

/** Pictures whose upload runs or has its turn soon, also while their composer is closed. */
const underWay = new Set<string>();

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
  const lostImages = images.filter(({ problem }) => problem);
  const [pickerError, setPickerError] = useState<(typeof errors)[FileSource]>();
  const error = pickerError ?? lostImages.at(-1)?.problem;

  const clearFileValidationError = () => {
    setPickerError(undefined);
    for (const { id } of lostImages) removeImage(id);
  };
  const giveUp = (id: string, problem: ImageProblem) => updateImage(id, { problem });

  const upload = async (id: string, picked: PickedFile) => {
    const file = await acceptFile(picked, rules);
    // It was removed meanwhile.
    if (!hasImage(id)) return undefined;
    if (typeof file === 'string') return giveUp(id, errors[file]);
    updateImage(id, { mimeType: file.mimeType });
    const copying = copyPicture(file.uri);

    const bytes = await readFile(file.uri).catch((error: unknown) =>
      // An old message, under which monitoring counts this failure.
      Datadog.logError('Failed to encode URI to base64', { uri: file.uri, error }),
    );
    if (!bytes) return giveUp(id, 'unexpectedError');
    try {
      const slot = await requestAttachmentUpload(file, bytes, residencyId, client);
      if (!hasImage(id)) return undefined;
      if (!slot) return giveUp(id, 'uploadFailed');
      await uploadImagesToS3(bytes, slot);
      const { attachmentId, filename } = slot;
      const fileUpload = { attachmentId, filename };
      const copy = await copying;
      return updateImage(id, { fileUpload, uploadStatus: 'success', copy, picked: undefined });
    } catch {
      return giveUp(id, 'uploadFailed');
    }
  };

  const uploadAll = async (added: readonly WaitingImage[]) => {
    for (const { id } of added) underWay.add(id);
    // One after another: together they would take as long, and all of the phone's memory.
    for (const { id, picked } of added) {
      if (picked) await upload(id, picked);
      underWay.delete(id);
    }
  };
  const add = async (files: PickedFile[]) => {
    const added = files.map((picked): WaitingImage => {
      const { uri, mimeType = '', fileName } = picked;
      return {
        id: randomUUID(),
        draftId,
        uri,
        mimeType,
        fileName: fileName ?? undefined,
        uploadStatus: 'uploading',
        picked,
      };
    });
    addImages(added);
    await uploadAll(added);
  };
  // The app ended before they were uploaded.
  const goOn = useEffectEvent(() => {
    const isLeft = ({ id, uploadStatus }: WaitingImage) =>
      uploadStatus === 'uploading' && !underWay.has(id);
    void uploadAll(selectedImages.filter(isLeft));
  });
  useEffect(() => goOn(), []);

  const pickFiles = useFilePicker(`message in ${conversationId}`, (files) => void add(files));
  const pick = async (source: FileSource, isMultiple: boolean) => {
    clearFileValidationError();
    const result = await pickFiles(source, { types: pickerTypes, isMultiple });
    if (result.status === 'picked') await add(result.files);
    if (result.status === 'unavailable') setPickerError(errors[source]);
    // When the resident has refused the camera just now, they aren't asked again.
    if (result.status === 'denied' && !result.isNew) offerCameraSettings();
  };

  return {
    selectedImages,
    /** A text to show, or the empty text. */
    fileValidationError: error ? t(error) : '',
    clearFileValidationError,
    handleImageUpload: (isFromCamera: boolean, isMultiple = false) =>
      pick(isFromCamera ? 'camera' : 'library', isMultiple),
    handleFileUpload: (isMultiple = false) => pick('documents', isMultiple),
    handleRemoveImage: removeImage,
    handleUnreadableImage: (id: string) => giveUp(id, 'unexpectedError'),
    hasUploadingImages: selectedImages.some(({ uploadStatus }) => uploadStatus === 'uploading'),
    hasSuccessfulUploads: selectedImages.some(({ uploadStatus }) => uploadStatus === 'success'),
  };
}
