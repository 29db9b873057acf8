import type { FileUploadItem } from 'design-system';
import { randomUUID } from 'expo-crypto';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import type { UseFormReturn } from 'react-hook-form';
import { useTranslation } from 'react-i18next';
import { acceptFile } from '@/shared/file-picking/accept-file';
import type { FileSource, PickedFile } from '@/shared/file-picking/pick-files';
import { useFilePicker } from '@/shared/file-picking/use-file-picker';
import { CreateErrorType, type UploadFile } from '@/shared/file-upload/upload-file';
import { useFileUpload } from '@/shared/file-upload/use-file-upload';
import { Datadog } from '@/shared/monitoring/datadog';
import { onReconnect } from '@/shared/platform/connection';
import { readFile } from '@/shared/platform/read-file';
import type { UtilityInfoValues } from './utility-info-schema';

const types = ['application/pdf', 'image/jpeg', 'image/png', 'image/tiff'];
const MEGABYTE = 1024 * 1024;
const maxSize = 10;

/**
 * The file that confirms a utility. It is uploaded as soon as it is chosen, under an id that the save
 * then names. What comes back for a file that is no longer shown changes nothing.
 */
export function useConfirmationFile(providerId: string, form: UseFormReturn<UtilityInfoValues>) {
  const { t } = useTranslation('onboarding', { keyPrefix: 'utilities' });
  const { uploadFiles } = useFileUpload();
  const [failure, setFailure] = useState<string>();
  const [unsent, setUnsent] = useState<UploadFile>();

  /** The save that was pressed while the file was on its way. */
  const waiting = useRef<(isThere: boolean) => void>(undefined);
  const endWait = (isThere: boolean) => {
    waiting.current?.(isThere);
    waiting.current = undefined;
  };

  const show = (file?: FileUploadItem) => form.setValue('file', file, { shouldDirty: true });
  const change = (id: string, changes: Partial<FileUploadItem>) => {
    const file = form.getValues('file');
    if (file?.id === id) show({ ...file, ...changes });
    return file?.id === id;
  };

  const upload = async (file: UploadFile) => {
    const id = file.clientGeneratedUuid;
    if (!change(id, { name: file.fileName, status: 'loading' })) return;
    const { allSuccess, completedFileUploads } = await uploadFiles([file]);
    const [sent = file] = completedFileUploads;
    const isTooLarge = sent.errorType?.includes(CreateErrorType.FileSizeTooLarge);
    const reason = isTooLarge ? describeSize(file.fileSize) : t('errorMessage');
    if (!change(id, allSuccess ? { status: 'ready' } : { status: 'error', errorMessage: reason })) {
      return;
    }
    setFailure(allSuccess ? undefined : reason);
    setUnsent(allSuccess || isTooLarge ? undefined : sent);
    void form.trigger();
    endWait(allSuccess);
    if (!allSuccess && !isTooLarge) {
      const { errorType } = sent;
      const error = new Error('File upload failed with unexpected error');
      Datadog.addError(error, { context: 'utility_file_upload', errorType });
    }
  };
  const describeSize = (size: number) =>
    t('upload.errorMessages.fileTooLarge', { fileSize: (size / MEGABYTE).toFixed(2), maxSize });

  // Nobody has to take a photo again because the elevator had no network.
  const sendAgain = useEffectEvent(() => unsent && void upload(unsent));
  useEffect(() => (unsent ? onReconnect(sendAgain) : undefined), [unsent]);

  const remove = () => {
    show(undefined);
    setFailure(undefined);
    endWait(false);
  };

  const add = async (picked: PickedFile) => {
    const id = randomUUID();
    const { uri, fileName, mimeType = 'application/octet-stream' } = picked;
    const name = fileName || `photo_${Date.now()}.jpg`;
    const size = picked.fileSize ?? (await readFile(uri)).length;
    show({ id, uri, name, size, mimeType, status: 'loading' });
    // Its own size is named when it is too large, so that is looked at here.
    const file = await acceptFile(
      { ...picked, fileName: name, mimeType, fileSize: size },
      { types, maxSize: Infinity },
    );
    if (form.getValues('file')?.id !== id) return undefined;
    if (typeof file !== 'string' && file.fileSize <= maxSize * MEGABYTE) {
      return upload({
        clientGeneratedUuid: id,
        contentType: file.mimeType,
        fileName: file.fileName,
        fileSize: file.fileSize,
        fileUri: file.uri,
        file: file.file,
      });
    }
    remove();
    return setFailure(typeof file === 'string' ? t('errorMessage') : describeSize(file.fileSize));
  };

  const pickFiles = useFilePicker(`confirmation of ${providerId}`, ([photo]) => {
    if (photo) void add(photo);
  });
  const pick = async (source: FileSource) => {
    const result = await pickFiles(source, { types });
    if (result.status === 'denied') setFailure(t('upload.errorMessages.mediaNotAvailable'));
    if (result.status === 'unavailable') setFailure(t('errorMessage'));
    if (result.status === 'picked' && result.files[0]) await add(result.files[0]);
  };

  return {
    pick: (source: FileSource) => void pick(source),
    remove,
    /** Waits for a file that is on its way. False: it failed, or was deleted. */
    isSettled: async () =>
      form.getValues('file')?.status !== 'loading' ||
      new Promise<boolean>((resolve) => (waiting.current = resolve)),
    /** Why there is no file, or none that counts. */
    failure,
    dismissFailure: () => setFailure(undefined),
  };
}
