import type { FileUploadItem } from 'design-system';
import { randomUUID } from 'expo-crypto';
import { useEffect, useRef, useState } from 'react';
import { useWatch, type UseFormReturn } from 'react-hook-form';
import { useTranslation } from 'react-i18next';
import type { FileSource, PickedFile } from '@/shared/file-picking/pick-file';
import { useFilePicker } from '@/shared/file-picking/use-file-picker';
import {
  convertImagePickerAssetToFileUpload,
  CreateErrorType,
  LARGEST_FILE,
  type UploadFile,
} from '@/shared/file-upload/upload-file';
import { useFileUpload } from '@/shared/file-upload/use-file-upload';
import { Datadog } from '@/shared/monitoring/datadog';
import { sizeOfFile } from '@/shared/platform/read-file';
import type { UtilityInfoValues } from './utility-info-schema';

const documentTypes = ['application/pdf', 'image/jpeg', 'image/png', 'image/tiff'];
const MEGABYTE = 1024 * 1024;

/**
 * The file that confirms a utility. It is uploaded as soon as it is chosen, under an id that the save
 * then names. What comes back for a file that is no longer shown changes nothing.
 */
export function useConfirmationFile(providerId: string, form: UseFormReturn<UtilityInfoValues>) {
  const { t } = useTranslation('onboarding', { keyPrefix: 'utilities' });
  const { uploadFiles } = useFileUpload();
  /** Why there is no file, or none that counts. */
  const [failure, setFailure] = useState<string>();
  /** A save that was pressed while the file was on its way. */
  const waiting = useRef<(isThere: boolean) => void>(undefined);
  const isLoading = useWatch({ control: form.control, name: 'file' })?.status === 'loading';
  // A save that waits for the file is dropped with it, and when the form closes.
  useEffect(() => () => waiting.current?.(false), [isLoading]);

  const show = (file?: FileUploadItem) => form.setValue('file', file, { shouldDirty: true });
  const change = (id: string, changes: Partial<FileUploadItem>) => {
    const file = form.getValues('file');
    const isShown = file?.id === id;
    if (isShown) show({ ...file, ...changes });
    return isShown;
  };
  const settle = (reason?: string) => {
    setFailure(reason);
    void form.trigger();
    waiting.current?.(reason === undefined);
    waiting.current = undefined;
  };
  const remove = () => {
    show(undefined);
    setFailure(undefined);
  };

  const describeSize = (bytes: number) => {
    const fileSize = (bytes / MEGABYTE).toFixed(2);
    const maxSize = LARGEST_FILE / MEGABYTE;
    return t('upload.errorMessages.fileTooLarge', { fileSize, maxSize });
  };
  const explain = ({ errorType, fileSize }: UploadFile) => {
    if (errorType?.includes(CreateErrorType.FileSizeTooLarge)) return describeSize(fileSize);
    const error = new Error('File upload failed with unexpected error');
    Datadog.addError(error, { context: 'utility_file_upload', errorType });
    return t('errorMessage');
  };

  const add = async ({ source, uri, file, ...picked }: PickedFile) => {
    const isDocument = source === 'documents';
    const name = picked.fileName || `photo_${Date.now()}.jpg`;
    const mimeType = picked.mimeType ?? (isDocument ? 'application/octet-stream' : 'image/jpeg');
    // The picker may tell the size of the picture that it has made this file from.
    const sizeOnPhone = isDocument ? 0 : await sizeOfFile(uri).catch(() => 0);
    const size = sizeOnPhone || (picked.fileSize ?? 0);
    if (size > LARGEST_FILE) return settle(describeSize(size));

    const id = randomUUID();
    show({ id, uri, name, size, mimeType, status: 'loading' });
    const asset = { uri, file, mimeType, fileName: name, fileSize: size };
    const upload = convertImagePickerAssetToFileUpload(asset, id);
    const { allSuccess, completedFileUploads } = await uploadFiles([upload]);
    const errorMessage = allSuccess ? undefined : explain(completedFileUploads[0] ?? upload);
    if (change(id, { status: allSuccess ? 'ready' : 'error', errorMessage })) settle(errorMessage);
  };

  const pickFile = useFilePicker(`confirmation of ${providerId}`, (photo) => void add(photo));
  const pick = async (source: FileSource) => {
    const result = await pickFile(source, { types: documentTypes });
    if (result.status === 'denied') settle(t('upload.errorMessages.mediaNotAvailable'));
    if (result.status === 'unavailable') settle(t('errorMessage'));
    if (result.status === 'picked') await add(result.file);
  };

  return {
    pick: (source: FileSource) => void pick(source),
    remove,
    /** Waits for a file that is on its way. False: it failed, or was deleted. */
    isSettled: async () =>
      form.getValues('file')?.status !== 'loading' ||
      new Promise<boolean>((resolve) => (waiting.current = resolve)),
    failure,
    dismissFailure: () => setFailure(undefined),
  };
}
