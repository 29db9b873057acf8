import { getPendingResultAsync, type ImagePickerAsset } from 'expo-image-picker';

/** What the camera or the photo library brought after the system had ended the app. Only once. */
export async function takePendingPictures(): Promise<ImagePickerAsset[]> {
  const result = await getPendingResultAsync();
  return (result && 'assets' in result && result.assets) || [];
}
