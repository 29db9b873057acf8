import { useTranslation } from 'react-i18next';
import { View } from 'react-native';
import { StyleSheet } from 'react-native-unistyles';
import { Button, Icon, PressableSurface, Progress, Text, useTapGuard } from 'design-system';
import {
  openDownload,
  removeTransfer,
  retryTransfer,
  type FileDownloadState,
} from './file-downloads';
import { getTransferErrorStrings } from './transfer-errors';

type OfDownload = { download: FileDownloadState };

/** A row for each download: what it is, and what one can do about it. */
export const DownloadProgress = ({ downloads }: { downloads: readonly FileDownloadState[] }) =>
  downloads.map((download, place) => (
    <View key={download.id} style={[styles.row, place > 0 && styles.line]}>
      <Information download={download} />
      <View style={styles.actions}>
        <Actions download={download} />
      </View>
    </View>
  ));

function Information({ download }: OfDownload) {
  const { t } = useTranslation('residesk');
  const { description: name, error } = download;
  return (
    <View style={styles.information}>
      <Icon name="download" color="onSurfaceVariant" />
      <View style={styles.texts}>
        {(name || !error) && (
          <Text type="body-medium" numberOfLines={2}>
            {name || t('fileTransfer.downloader.status.starting.title')}
          </Text>
        )}
        {Boolean(error) && (
          <Text type="body-medium" color="errorText" role="alert">
            {getTransferErrorStrings(error).body}
          </Text>
        )}
      </View>
    </View>
  );
}

function Actions({ download }: OfDownload) {
  const { t } = useTranslation('residesk', { keyPrefix: 'labels' });
  // With a row that is cancelled, the next one comes under the thumb.
  useTapGuard();
  if (download.error) {
    return (
      <>
        <Button
          type="text"
          text={t('retry')}
          onPress={() => retryTransfer(download.id)}
          trackingId="download-progress-retry"
        />
        <Button
          type="text"
          text={t('cancel')}
          onPress={() => removeTransfer(download.id)}
          trackingId="download-progress-cancel"
        />
      </>
    );
  }
  if (!download.completedDownloadInfo) return <Ring download={download} />;
  return (
    <Button
      type="text"
      text={t('open')}
      onPress={() => void openDownload(download.id)}
      trackingId="download-progress-open"
    />
  );
}

/** From the first bytes on, a press on it cancels the download. */
function Ring({ download }: OfDownload) {
  const { t } = useTranslation('residesk');
  const { progress } = download;
  const ring = (
    <Progress
      type="circular"
      progress={progress}
      radius={16}
      aria-label={t('fileTransfer.downloader.status.inProgress.title')}
    />
  );
  if (progress === 0) return <View style={styles.ring}>{ring}</View>;
  return (
    <PressableSurface
      aria-label={t('labels.cancel')}
      onPress={() => removeTransfer(download.id)}
      style={styles.ring}
    >
      {ring}
      <Icon name="close" size={12} color="onSurfaceVariant" style={styles.cross} />
    </PressableSurface>
  );
}

const styles = StyleSheet.create((theme) => ({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: theme.spacing.sm,
    paddingVertical: theme.spacing.sm,
    paddingHorizontal: theme.spacing.md,
  },
  line: { borderTopWidth: 1, borderTopColor: theme.colors.outlineVariant },
  information: { flex: 2, flexDirection: 'row', alignItems: 'center', gap: theme.spacing.sm },
  texts: { flex: 1 },
  actions: { flex: 1, alignItems: 'flex-end' },
  ring: { alignItems: 'center', justifyContent: 'center', width: 48, height: 48 },
  cross: { position: 'absolute' },
}));
