/*
 * Lets one file be chosen in the phone's document picker and turns it into an attachment with
 * base64 content. The required fields and the size are checked first, then a HEIC photo is
 * converted or another file is read as it is, and the type is checked last. A failure of the
 * picker, the conversion or the reading comes back as a PickResult with a translated text, not as
 * an exception.
 */
import { getDocumentAsync, type DocumentPickerResult } from 'expo-document-picker';
import { useTranslation } from 'react-i18next';
import { Datadog } from '@/shared/monitoring/datadog';
import { readFileAsBase64 } from '@/shared/platform/read-file';
import {
  convertHeicToJpeg,
  HEIC_TYPES,
  isHeicImage,
  isSupportedMimeType,
  MAX_FILE_SIZE_BYTES,
  SUPPORTED_FILE_TYPES,
  validateRequiredFields,
  type PickedAttachment,
  type PickResult,
} from './picked-attachment';

/**
 * Null stands for a failed read, which is logged here. The caller compares with exactly null, so
 * other results pass.
 */
async function encodeUriToBase64(uri: string) {
  try {
    return await readFileAsBase64(uri);
  } catch (error) {
    Datadog.logError('Failed to encode URI to base64', {
      uri,
      ...(error instanceof Error && { error }),
    });
    return null;
  }
}

/** Lets the resident choose a picture among the phone's files. */
export function usePickFile() {
  const { t } = useTranslation('messages', { keyPrefix: 'conversationPage.errors' });

  const pickFile = async (): Promise<PickResult> => {
    const failWith = (error: string): PickResult => ({ status: 'error', error });
    let picked: DocumentPickerResult;
    try {
      // The content isn't asked of the picker. It is read further down, once a file that is too
      // large has been turned away.
      picked = await getDocumentAsync({
        type: [...SUPPORTED_FILE_TYPES, ...HEIC_TYPES],
        base64: false,
      });
    } catch {
      return failWith(t('filePickerError'));
    }
    const asset = picked.assets?.[0];
    if (picked.canceled || !asset) return { status: 'cancelled' };
    if (!validateRequiredFields(asset, ['name', 'size', 'mimeType', 'uri'], 'file')) {
      return failWith(t('unexpectedError'));
    }

    const { uri, name: fileName, size: fileSize, mimeType } = asset;
    if (fileSize > MAX_FILE_SIZE_BYTES) return failWith(t('fileSizeTooLarge'));
    let attachment: PickedAttachment;
    if (isHeicImage(mimeType)) {
      try {
        attachment = await convertHeicToJpeg(uri, fileName);
      } catch {
        return failWith(t('unexpectedError'));
      }
    } else {
      const base64 = await encodeUriToBase64(uri);
      if (base64 === null) return failWith(t('unexpectedError'));
      attachment = { uri, base64, mimeType, fileName, fileSize };
    }
    // The type of the finished attachment counts. HEIC types are offered in addition to the
    // supported ones, so a check before the conversion would judge such a photo by the wrong type.
    if (!isSupportedMimeType(attachment.mimeType, SUPPORTED_FILE_TYPES)) {
      return failWith(t('unsupportedFileType'));
    }
    return { status: 'success', attachment };
  };

  return { pickFile };
}
