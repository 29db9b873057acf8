import { randomUUID } from 'expo-crypto';
import { useRef, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { useClient } from 'urql';
import { acceptFile, HEIC_TYPES } from '@/shared/file-picking/accept-file';
import type { FileSource, PickedFile } from '@/shared/file-picking/pick-files';
import { useFilePicker } from '@/shared/file-picking/use-file-picker';
import { Datadog } from '@/shared/monitoring/datadog';
import { readFile } from '@/shared/platform/read-file';
import { copyPicture } from './copy-picture';
import type { SelectedImage } from './selected-image';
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

type Attachments = { residencyId: string; conversationId: string };

/** The pictures of a conversation's composer. Each is uploaded as soon as it is picked. */
export function useAttachmentUpload({ residencyId, conversationId }: Attachments) {
  const { t } = useTranslation('messages', { keyPrefix: 'conversationPage.errors' });
  const client = useClient();
  const offerCameraSettings = useOfferCameraSettings();
  const [selectedImages, setSelectedImages] = useState<readonly SelectedImage[]>([]);
  const [fileValidationError, setFileValidationError] = useState('');
  // The ids of removed pictures: whatever their uploads still bring is ignored.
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

  const upload = async (id: string, picked: PickedFile) => {
    const isRemoved = () => removed.current.has(id);
    const file = await acceptFile(picked, rules);
    if (isRemoved()) return undefined;
    if (typeof file === 'string') return giveUp(id, t(errors[file]));
    update(id, { mimeType: file.mimeType });
    const copying = copyPicture(file.uri);

    const bytes = await readFile(file.uri).catch((error: unknown) =>
      // An old message, under which monitoring counts this failure.
      Datadog.logError('Failed to encode URI to base64', { uri: file.uri, error }),
    );
    if (!bytes) return giveUp(id, t('unexpectedError'));
    try {
      const fileUpload = await requestAttachmentUpload(file, bytes, residencyId, client);
      if (isRemoved()) return undefined;
      if (!fileUpload) return giveUp(id, t('uploadFailed'));
      update(id, { fileUpload });
      await uploadImagesToS3(bytes, fileUpload);
      return update(id, { uploadStatus: 'success', copy: await copying });
    } catch {
      return giveUp(id, t('uploadFailed'));
    }
  };

  const add = async (files: PickedFile[]) => {
    const added = files.map((file) => ({ id: randomUUID(), file }));
    setSelectedImages((images) => [
      ...images,
      ...added.map(({ id, file: { uri, mimeType = '', fileName } }) => ({
        id,
        uri,
        mimeType,
        fileName: fileName ?? undefined,
        uploadStatus: 'uploading' as const,
      })),
    ]);
    // One after another: together they would take as long, and all of the phone's memory.
    for (const { id, file } of added) await upload(id, file);
  };

  const pickFiles = useFilePicker(`message in ${conversationId}`, (files) => void add(files));
  const pick = async (source: FileSource, isMultiple: boolean) => {
    clearFileValidationError();
    const result = await pickFiles(source, { types: pickerTypes, isMultiple });
    if (result.status === 'picked') await add(result.files);
    if (result.status === 'unavailable') setFileValidationError(t(errors[source]));
    // When the resident has refused the camera just now, they aren't asked again.
    if (result.status === 'denied' && !result.isNew) offerCameraSettings();
  };

  return {
    selectedImages,
    /** A text to show, or the empty text. */
    fileValidationError,
    clearFileValidationError,
    handleImageUpload: (isFromCamera: boolean, isMultiple = false) =>
      pick(isFromCamera ? 'camera' : 'library', isMultiple),
    handleFileUpload: (isMultiple = false) => pick('documents', isMultiple),
    handleRemoveImage,
    handleUnreadableImage: (id: string) => giveUp(id, t('unexpectedError')),
    hasUploadingImages: selectedImages.some(({ uploadStatus }) => uploadStatus === 'uploading'),
    hasSuccessfulUploads: selectedImages.some(({ uploadStatus }) => uploadStatus === 'success'),
  };
}
