import { Directory, File, Paths } from 'expo-file-system';
import { libraryNames } from './library-names';

/**
 * What the camera has brought since, when the system has ended the app meanwhile. Nobody hears of it then, but
 * the photo lies where the picker has told the camera to leave it.
 */
export async function takePendingPictures(since: number) {
  const folder = new Directory(Paths.cache, libraryNames['expo-image-picker']);
  if (!folder.exists) return [];
  return folder
    .list()
    .filter((file) => file instanceof File)
    .filter(({ size, modificationTime }) => size && (modificationTime ?? 0) >= since)
    .map(({ uri, name, size }) => ({
      uri,
      fileName: name,
      fileSize: size,
      mimeType: 'image/jpeg',
    }));
}
