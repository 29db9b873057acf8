import { ImageManipulator, SaveFormat } from 'expo-image-manipulator';
import { MessagesError } from '@/shared/errors/errors';
import { Datadog } from '@/shared/monitoring/datadog';

/** 12 MB, as the texts call it. */
export const MAX_FILE_SIZE_BYTES = 12 * 1024 * 1024;

export const SUPPORTED_IMAGE_TYPES = ['image/jpeg', 'image/png', 'image/gif', 'image/webp'];
export const SUPPORTED_FILE_TYPES = [...SUPPORTED_IMAGE_TYPES];

/** What phones take photos in, and browsers can't show. */
export const HEIC_TYPES = ['image/heic', 'image/heif'];

export type PickedAttachment = {
  uri: string;
  base64: string;
  mimeType: string;
  fileName: string;
  /** Bytes. */
  fileSize: number;
};

/** `error` is a text to show. */
export type PickResult =
  | { status: 'success'; attachment: PickedAttachment }
  | { status: 'cancelled' }
  | { status: 'error'; error: string };

export const isHeicImage = (mimeType: string | null | undefined) =>
  HEIC_TYPES.includes(mimeType ?? '');

export const isSupportedMimeType = (mimeType: string | null | undefined, supported: string[]) =>
  supported.includes(mimeType ?? '');

/** Whether a picker gave all that it should have. */
export function validateRequiredFields<Asset extends object, Field extends keyof Asset>(
  asset: Asset,
  fields: readonly Field[],
  kind: 'image' | 'file',
): asset is Asset & { [Name in Field]-?: NonNullable<Asset[Name]> } {
  const missingFields = fields.filter((field) => asset[field] == null);
  if (missingFields.length === 0) return true;
  const picker = kind === 'image' ? 'Image' : 'File';
  Datadog.logError(`${picker} picker: Missing required fields`, { missingFields });
  return false;
}

const replaceExtensionWithJpg = (fileName: string) => `${fileName.replace(/\.[^.]*$/, '')}.jpg`;

export async function convertHeicToJpeg(uri: string, fileName: string): Promise<PickedAttachment> {
  const photo = await ImageManipulator.manipulate(uri).renderAsync();
  const jpeg = await photo.saveAsync({ format: SaveFormat.JPEG, compress: 0.95, base64: true });
  if (!jpeg.base64) {
    throw new MessagesError('Resident Messages: Failed to convert heic image to jpg');
  }
  return {
    uri: jpeg.uri,
    base64: jpeg.base64,
    fileSize: sizeOf(jpeg.base64),
    mimeType: 'image/jpeg',
    fileName: replaceExtensionWithJpg(fileName),
  };
}

/** How many bytes a base64 text stands for. */
const sizeOf = (base64: string) => (base64.replace(/=+$/, '').length * 3) >> 2;
