import { ImageManipulator, SaveFormat } from 'expo-image-manipulator';

/** As wide as a message shows it on most phones. */
const WIDTH = 800;

/**
 * A small copy of a picture, as an address that holds all of it. The picked file itself may be gone when
 * the app opens again, while its message still waits to be sent.
 */
export async function copyPicture(uri: string): Promise<string | undefined> {
  try {
    const picture = await ImageManipulator.manipulate(uri, { maxWidth: WIDTH }).renderAsync();
    const copy = { format: SaveFormat.JPEG, compress: 0.6, base64: true };
    const { base64 } = await picture.saveAsync(copy);
    return base64 && `data:image/jpeg;base64,${base64}`;
  } catch {
    return undefined;
  }
}
