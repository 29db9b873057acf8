/*
 * Gets one picture from the camera or the library and returns it as an attachment with base64
 * content. The camera needs a permission first. The picture then has to have its required fields,
 * a HEIC photo is converted, and the result is measured against the supported types and the size
 * limit. Refusals come back as a PickResult, so a caller reads the status instead of catching.
 */
import { randomUUID } from 'expo-crypto';
import * as ImagePicker from 'expo-image-picker';
import { useTranslation } from 'react-i18next';
import { Linking } from 'react-native';
import { showNativeAlert } from '@/shared/platform/native-alert';
import {
  convertHeicToJpeg,
  isHeicImage,
  isSupportedMimeType,
  MAX_FILE_SIZE_BYTES,
  SUPPORTED_IMAGE_TYPES,
  validateRequiredFields,
  type PickedAttachment,
  type PickResult,
} from './picked-attachment';

export type PickImageOptions = {
  /** A photo that takes a moment to convert can be shown already. */
  onHeicSelected?: (photo: Pick<PickedAttachment, 'uri' | 'base64' | 'mimeType'>) => void;
};

/** Lets the resident take a photo or choose one. */
export function usePickImage() {
  const { t } = useTranslation('messages', { keyPrefix: 'conversationPage' });

  // Asks when the permission is still undetermined. An earlier refusal shows the alert instead,
  // and the function returns false without waiting for a button to be pressed.
  const mayUseCamera = async () => {
    let { status } = await ImagePicker.getCameraPermissionsAsync();
    if (status === 'undetermined') {
      ({ status } = await ImagePicker.requestCameraPermissionsAsync());
      // Who has just said no needs no second question.
      if (status === 'denied') return false;
    }
    if (status === 'denied') {
      const permissionType = t('permissions.camera');
      showNativeAlert(t('permissions.title'), t('permissions.message', { permissionType }), [
        { text: t('permissions.openSettings'), onPress: () => void Linking.openSettings() },
        { text: t('permissions.cancel') },
      ]);
    }
    return status === 'granted';
  };

  const pickImage = async (
    isFromCamera: boolean,
    { onHeicSelected }: PickImageOptions = {},
  ): Promise<PickResult> => {
    const failWith = (error: string): PickResult => ({ status: 'error', error });
    const options = { mediaTypes: 'images', base64: true } as const;
    let picked: ImagePicker.ImagePickerResult;
    try {
      // Inside the try, so that a failing permission request gives the camera error too. A missing
      // permission counts as cancelled, which puts no error text next to the alert.
      if (isFromCamera && !(await mayUseCamera())) return { status: 'cancelled' };
      picked = await (isFromCamera
        ? ImagePicker.launchCameraAsync(options)
        : ImagePicker.launchImageLibraryAsync(options));
    } catch {
      return failWith(t(isFromCamera ? 'errors.cameraError' : 'errors.imageLibraryError'));
    }
    const asset = picked.assets?.[0];
    if (picked.canceled || !asset) return { status: 'cancelled' };
    if (!validateRequiredFields(asset, ['base64', 'fileSize', 'mimeType'], 'image')) {
      return failWith(t('errors.unexpectedError'));
    }

    const { uri, base64, mimeType, fileSize } = asset;
    // The ending comes from the type: 'image/png' gives a random id with '.png'. The name is used
    // when the picker gives none, and for a HEIC photo even when it gives one.
    const ownName = `${randomUUID()}.${mimeType.split('/')[1]}`;
    let attachment = { uri, base64, mimeType, fileSize, fileName: asset.fileName || ownName };
    if (isHeicImage(mimeType)) {
      // Called before the conversion and not awaited. The conversion can still fail, so whoever
      // shows this photo must be ready to take it back on an error.
      onHeicSelected?.({ uri, base64, mimeType });
      try {
        attachment = await convertHeicToJpeg(uri, ownName);
      } catch {
        return failWith(t('errors.unexpectedError'));
      }
    }
    if (!isSupportedMimeType(attachment.mimeType, SUPPORTED_IMAGE_TYPES)) {
      return failWith(t('errors.unsupportedFileType'));
    }
    // Compared after the conversion, so for a HEIC photo the size of the converted attachment
    // counts. A picture of exactly the limit passes.
    if (attachment.fileSize > MAX_FILE_SIZE_BYTES) return failWith(t('errors.fileSizeTooLarge'));
    return { status: 'success', attachment };
  };

  return { pickImage };
}
