import { getDocumentAsync } from 'expo-document-picker';
import {
  getCameraPermissionsAsync,
  launchCameraAsync,
  launchImageLibraryAsync,
  requestCameraPermissionsAsync,
} from 'expo-image-picker';
import { sizeOfFile } from '@/shared/platform/read-file';

export type FileSource = 'camera' | 'library' | 'documents';

/** A file as the phone hands it over: nobody has looked at it yet. */
export type PickedFile = {
  source: FileSource;
  uri: string;
  fileName?: string | null;
  mimeType?: string;
  /** Bytes. */
  fileSize?: number;
  /** Only a browser's picker hands one over. */
  file?: File;
};

export type PickOptions = {
  /** Media types that the documents are narrowed to. */
  types: readonly string[];
};

export type PickResult =
  | { status: 'picked'; files: PickedFile[] }
  | { status: 'cancelled' }
  /** The resident allows no camera: has just said so, or did earlier, which only the settings change. */
  | { status: 'denied'; isNew: boolean }
  /** The phone couldn't open it. */
  | { status: 'unavailable' };

/** Lets the resident take a photo, or choose pictures or documents. Never fails. */
export async function pickFiles(source: FileSource, options: PickOptions): Promise<PickResult> {
  try {
    if (source === 'camera') {
      // An "Only this time" has run out by the next: it can be asked for again.
      const { granted, canAskAgain } = await getCameraPermissionsAsync();
      if (!granted && !canAskAgain) return { status: 'denied', isNew: false };
      if (!granted && !(await requestCameraPermissionsAsync()).granted) {
        return { status: 'denied', isNew: true };
      }
    }
    const files = await open(source, options);
    return files.length > 0 ? { status: 'picked', files } : { status: 'cancelled' };
  } catch {
    return { status: 'unavailable' };
  }
}

async function open(source: FileSource, { types }: PickOptions): Promise<PickedFile[]> {
  if (source === 'documents') {
    const { assets } = await getDocumentAsync({ type: [...types] });
    const picked = (assets ?? []).map(async ({ name: fileName, size, ...document }) => ({
      ...document,
      source,
      fileName,
      // Some places that documents come from don't tell it, but the picker has made a copy.
      fileSize: size ?? (await sizeOfFile(document.uri)),
    }));
    return Promise.all(picked);
  }
  const { assets } = await (source === 'camera'
    ? launchCameraAsync({ mediaTypes: 'images' })
    : launchImageLibraryAsync({ mediaTypes: 'images' }));
  return (assets ?? []).map((picture) => ({ ...picture, source }));
}
