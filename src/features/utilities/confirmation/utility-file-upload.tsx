import {
  DropdownMenu,
  FileUploadGroup,
  Progress,
  Text,
  type FileUploadItem,
  type IconName,
  type MenuTriggerProps,
} from 'design-system';
import { useTranslation } from 'react-i18next';
import { View } from 'react-native';
import { StyleSheet } from 'react-native-unistyles';
import type { FileSource } from '@/shared/file-picking/pick-files';

type UtilityFileUploadProps = {
  file?: FileUploadItem;
  onPick: (source: FileSource) => void;
  onDelete: () => void;
};

/** The utility's confirmation as a file, or the ways to choose one. */
export function UtilityFileUpload({ file, onPick, onDelete }: UtilityFileUploadProps) {
  const { t } = useTranslation('onboarding', { keyPrefix: 'utilities' });
  const { t: tFile } = useTranslation('designSystem', { keyPrefix: 'fileUpload' });
  const way = (label: string, icon: IconName, source: FileSource) => ({
    label,
    leadingIcon: { androidIconName: icon },
    onPress: () => onPick(source),
  });
  return (
    <View style={styles.area}>
      <DropdownMenu
        aria-label={t('uploadConfirmation')}
        TriggerComponent={DropzoneTrigger}
        items={[
          way(t('upload.menu.photoLibrary'), 'image', 'library'),
          way(t('upload.menu.takePhoto'), 'camera', 'camera'),
          way(t('upload.menu.uploadFile'), 'file-upload', 'documents'),
        ]}
      />
      {file?.status === 'loading' && <Progress indeterminate aria-label={tFile('uploading')} />}
      <Text type="body-small" color="onSurfaceVariant">
        {t('uploadScreenshotHint')}
      </Text>
    </View>
  );

  function DropzoneTrigger({ ref, id, onPress }: MenuTriggerProps) {
    return (
      <FileUploadGroup
        ref={ref}
        id={id}
        trackingPrefix="utilities"
        maxFiles={1}
        files={file ? [file] : []}
        onPickFiles={(event) => onPress?.(event)}
        onDeleteFile={onDelete}
        dropzoneTitle={t('uploadConfirmation')}
        dropzoneSubtitle={t('acceptedFormats')}
      />
    );
  }
}

const styles = StyleSheet.create((theme) => ({ area: { gap: theme.spacing.xs } }));
