import { browserPhone } from './browser-phone';

/** A browser ends no page for its camera: tests say what it would have brought. */
export async function takePendingPictures(_since: number) {
  const phone = browserPhone();
  if (!phone.pendingPicture) return [];
  const picture = await (await fetch(phone.pendingPicture)).blob();
  delete phone.pendingPicture;
  const { type: mimeType, size: fileSize } = picture;
  return [{ uri: URL.createObjectURL(picture), mimeType, fileSize }];
}
