import { ActionSheet, Button, isWeb, Text, type SheetProps } from 'design-system';
import { useTranslation } from 'react-i18next';
import type { PolicyUploadActionSheetName } from '../sheets';

/** Asks where the document is. */
export function PolicyUploadActionSheet({
  payload: { pickDocumentDirectUpload, pickImageDirectUpload },
  hide,
}: SheetProps<typeof PolicyUploadActionSheetName>) {
  const { t } = useTranslation('rentersInsurance', { keyPrefix: 'tpi' });
  const choose = (pick: () => void) => () => {
    void hide();
    pick();
  };
  return (
    <ActionSheet aria-label={t('policyUploadActionSheet.title')} testID="ri-policy-upload">
      <Text color="onSurfaceVariant" isCentred>
        {t('policyUploadActionSheet.title')}
      </Text>
      <Text color="onSurfaceVariant" isCentred>
        {t('directFileConstraints')}
      </Text>
      <Button
        type="text"
        icon="tray-arrow-up"
        text={t('policyUploadActionSheet.browseFiles')}
        trackingId="ri-upload-browse-files"
        onPress={choose(pickDocumentDirectUpload)}
      />
      {!isWeb && (
        <Button
          type="text"
          icon="image-outline"
          text={t('policyUploadActionSheet.uploadAPhoto')}
          trackingId="ri-upload-upload-photo"
          onPress={choose(pickImageDirectUpload)}
        />
      )}
    </ActionSheet>
  );
}
