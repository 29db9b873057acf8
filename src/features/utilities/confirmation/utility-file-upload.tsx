import {
  DropdownMenu,
  Dropzone,
  formatFileSize,
  ListItemPreview,
  Progress,
  Text,
  type FileUploadItem,
  type IconName,
  type MenuTriggerProps,
} from 'design-system';
import { useTranslation } from 'react-i18next';
import { View } from 'react-native';
import { StyleSheet } from 'react-native-unistyles';
import type { FileSource } from '@/shared/file-picking/pick-file';

type UtilityFileUploadProps = {
  file?: FileUploadItem;
  onPick: (source: FileSource) => void;
  onDelete: () => void;
};

/** The file that confirms the utility, or the ways to choose one. */
export function UtilityFileUpload({ file, onPick, onDelete }: UtilityFileUploadProps) {
  const { t } = useTranslation('onboarding', { keyPrefix: 'utilities' });
  const { t: tFile } = useTranslation('designSystem', { keyPrefix: 'fileUpload' });
  return (
    <View style={styles.area}>
      {file ? (
        <ListItemPreview
          fileName={file.name}
          detailsText={formatFileSize(file.size)}
          isInvalid={file.status === 'error'}
          errorText={file.errorMessage}
          bodyNumberOfLines={0}
          onDelete={onDelete}
          trackingId="utilities-file-upload-preview"
        />
      ) : (
        <FileMenu onPick={onPick} />
      )}
      {file?.status === 'loading' && (
        <Progress indeterminate aria-label={tFile('uploading')} style={styles.progress} />
      )}
      <Text type="body-small" color="onSurfaceVariant">
        {t('uploadScreenshotHint')}
      </Text>
    </View>
  );
}

function FileMenu({ onPick }: Pick<UtilityFileUploadProps, 'onPick'>) {
  const { t } = useTranslation('onboarding', { keyPrefix: 'utilities' });
  const way = (label: string, icon: IconName, source: FileSource) => ({
    label,
    leadingIcon: { androidIconName: icon },
    onPress: () => onPick(source),
  });
  return (
    <DropdownMenu
      aria-label={t('uploadConfirmation')}
      TriggerComponent={(trigger: MenuTriggerProps) => (
        <Dropzone
          {...trigger}
          title={t('uploadConfirmation')}
          subtitle={t('acceptedFormats')}
          titleNumberOfLines={0}
          bodyNumberOfLines={0}
          trackingId="utilities-file-upload-dropzone"
        />
      )}
      items={[
        way(t('upload.menu.photoLibrary'), 'image', 'library'),
        way(t('upload.menu.takePhoto'), 'camera', 'camera'),
        way(t('upload.menu.uploadFile'), 'file-upload', 'documents'),
      ]}
    />
  );
}

const styles = StyleSheet.create((theme) => ({
  area: { gap: theme.spacing.xs },
  // Over the file's lower edge: nothing moves when it goes.
  progress: { marginTop: -theme.spacing.xs - 4 },
}));
