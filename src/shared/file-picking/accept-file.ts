import { randomUUID } from 'expo-crypto';
import { ImageManipulator, SaveFormat } from 'expo-image-manipulator';
import { Datadog } from '@/shared/monitoring/datadog';
import { sizeOfFile } from '@/shared/platform/read-file';
import type { PickedFile } from './pick-file';

/** What phones take photos in, and most others can't show. */
export const HEIC_TYPES = ['image/heic', 'image/heif'];

type FileRules = { types: readonly string[]; maxSize: number };

export type AcceptedFile = Pick<PickedFile, 'uri' | 'file'> & {
  fileName: string;
  mimeType: string;
  fileSize: number;
};

/** Why a file can't be taken. */
export type Refusal = 'unreadable' | 'unsupportedType' | 'tooLarge';

/** Looks at a picked file. A HEIC photo becomes a JPEG where only that is wanted. */
export async function acceptFile(
  picked: PickedFile,
  { types, maxSize }: FileRules,
): Promise<AcceptedFile | Refusal> {
  const { source, uri, fileSize, mimeType, file } = picked;
  const isDocument = source === 'documents';
  if (mimeType == null || fileSize == null) {
    const missingFields = (['mimeType', 'fileSize'] as const).filter(
      (name) => picked[name] == null,
    );
    const picker = isDocument ? 'File' : 'Image';
    Datadog.logError(`${picker} picker: Missing required fields`, { missingFields });
    return 'unreadable';
  }
  // A document is what it is; a photo may become smaller.
  if (isDocument && fileSize > maxSize) return 'tooLarge';

  const ownName = `${randomUUID()}.${mimeType.split('/')[1]}`;
  let accepted: AcceptedFile = {
    uri,
    file,
    mimeType,
    fileSize,
    fileName: picked.fileName || ownName,
  };
  if (HEIC_TYPES.includes(mimeType) && !types.includes(mimeType)) {
    try {
      accepted = await convertHeicToJpeg(uri, isDocument ? accepted.fileName : ownName);
    } catch {
      return 'unreadable';
    }
  }
  if (!types.includes(accepted.mimeType)) return 'unsupportedType';
  return accepted.fileSize > maxSize ? 'tooLarge' : accepted;
}

const replaceExtensionWithJpg = (fileName: string) => `${fileName.replace(/\.[^.]*$/, '')}.jpg`;

async function convertHeicToJpeg(uri: string, fileName: string): Promise<AcceptedFile> {
  const photo = await ImageManipulator.manipulate(uri).renderAsync();
  const jpeg = await photo.saveAsync({ format: SaveFormat.JPEG, compress: 0.95 });
  return {
    uri: jpeg.uri,
    fileName: replaceExtensionWithJpg(fileName),
    fileSize: await sizeOfFile(jpeg.uri),
    mimeType: 'image/jpeg',
  };
}
