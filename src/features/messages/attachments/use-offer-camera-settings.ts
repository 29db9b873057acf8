import { useTranslation } from 'react-i18next';
import { Linking } from 'react-native';
import { showNativeAlert } from '@/shared/platform/native-alert';

/** For a resident who once refused the camera: only the phone's settings allow it again. */
export function useOfferCameraSettings() {
  const { t } = useTranslation('messages', { keyPrefix: 'conversationPage.permissions' });
  return () =>
    showNativeAlert(t('title'), t('message', { permissionType: t('camera') }), [
      { text: t('openSettings'), onPress: () => void Linking.openSettings() },
      { text: t('cancel') },
    ]);
}
