import { Directory, Paths } from 'expo-file-system';
import { Image } from 'expo-image';

/** The folders for copies of picked files and of pictures that were made smaller. */
const folders = ['ImagePicker', 'DocumentPicker', 'ImageManipulator'];

/** Deletes the copies of what was picked, and of the pictures that were shown. */
export async function removeTemporaryFiles(): Promise<void> {
  await Promise.all([Image.clearMemoryCache(), Image.clearDiskCache()]);
  for (const name of folders) {
    const folder = new Directory(Paths.cache, name);
    if (folder.exists) folder.delete();
  }
}
