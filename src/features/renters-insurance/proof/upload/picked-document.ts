import { randomUUID } from 'expo-crypto';
import type { PickedFile } from '@/shared/file-picking/pick-file';
import {
  convertImagePickerAssetToFileUpload,
  LARGEST_FILE,
  type UploadFile,
} from '@/shared/file-upload/upload-file';
import { i18n } from '@/shared/localization/i18n';

export const ACCEPTED_INSURANCE_FILE_TYPES = [
  'image/jpeg',
  'image/png',
  'image/tiff',
  'application/pdf',
];

/** What is shown and told of a document. */
export type PolicyFileInfo = {
  clientGeneratedUuid?: string | null;
  mimeType?: string | null;
  name?: string | null;
  /** Bytes. */
  size?: number | null;
};

export const fileUploadToFileInfo = (file: UploadFile): PolicyFileInfo => ({
  clientGeneratedUuid: file.clientGeneratedUuid,
  mimeType: file.contentType,
  name: file.fileName,
  size: file.fileSize,
});

export type PolicyUploadError = {
  code: string;
  /** For the business. Residents read what the sheet says of the code. */
  message: string;
  erroredFileInfo?: PolicyFileInfo;
};

/** Looks at a picked document: it becomes an upload, or there is a reason why it can't. */
export function readPicked({
  source,
  uri,
  fileName,
  fileSize,
  mimeType,
}: PickedFile): UploadFile | PolicyUploadError {
  if (!fileName || !fileSize || !mimeType) {
    const kind = source === 'documents' ? 'missingDocumentData' : 'processingImage';
    return {
      code: 'custom',
      message: i18n.t(`rentersInsurance:tpi.upload.errorMessages.${kind}`),
      erroredFileInfo: { mimeType, name: fileName, size: fileSize },
    };
  }
  const asset = { uri, fileName, fileSize, mimeType };
  const file = convertImagePickerAssetToFileUpload(asset, randomUUID());
  const erroredFileInfo = fileUploadToFileInfo(file);
  if (fileSize > LARGEST_FILE) {
    const message = i18n.t('rentersInsurance:tpi.upload.errorMessages.uploadFileTooLarge');
    return { code: 'too_big', message, erroredFileInfo };
  }
  if (!ACCEPTED_INSURANCE_FILE_TYPES.includes(mimeType)) {
    return { code: 'invalid_enum_value', message: `Unexpected ${mimeType}`, erroredFileInfo };
  }
  return file;
}
