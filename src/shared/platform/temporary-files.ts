import { Directory, Paths } from 'expo-file-system';
import { Image } from 'expo-image';
import { pickedCopies } from './library-names';

/** Deletes the copies of what was picked, and of the pictures that were shown. */
export async function removeTemporaryFiles(): Promise<void> {
  await Promise.all([Image.clearMemoryCache(), Image.clearDiskCache()]);
  for (const name of pickedCopies) {
    const folder = new Directory(Paths.cache, name);
    if (folder.exists) folder.delete();
  }
}
