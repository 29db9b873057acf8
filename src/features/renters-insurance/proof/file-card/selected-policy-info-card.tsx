import { Card, Icon, Progress, Text } from 'design-system';
import { View } from 'react-native';
import { StyleSheet } from 'react-native-unistyles';
import { Label } from '../../coverage/controls/label';
import type { TPIStep } from '../proof-names';
import type { PolicyFileInfo } from '../upload/picked-document';
import { formatFileMetadata, formatFileName } from './file-texts';

type UploadState = {
  status: 'processing' | 'error' | 'upload_success';
  step: Extract<TPIStep, 'Upload' | 'SmartScan'>;
};
type SelectedPolicyInfoCardProps = UploadState & { fileInfo: PolicyFileInfo };

/** The document that a resident has picked, and whether it is being sent, has arrived or has failed. */
export function SelectedPolicyInfoCard({ fileInfo, status, step }: SelectedPolicyInfoCardProps) {
  const { name, mimeType, size } = fileInfo;
  if (!name && !mimeType && !size) return null;
  const isOnItsWay = status === 'processing';
  const isUnread = status === 'error' && step === 'SmartScan';
  return (
    <Card contentBodyStyle={[styles.row, step === 'Upload' && styles.raised]}>
      <FileExtensionIcon mimeType={mimeType} status={status} step={step} />
      <View style={styles.texts}>
        {!isUnread && <Label type="label-medium">{formatFileMetadata(mimeType, size)}</Label>}
        <Text type="body-large" numberOfLines={1} style={!name && styles.nameless}>
          {formatFileName(name, isOnItsWay || step === 'Upload')}
        </Text>
      </View>
      {isOnItsWay && <Progress type="circular" indeterminate radius={12} strokeWidth={3} />}
    </Card>
  );
}

type FileExtensionIconProps = UploadState & { mimeType?: string | null };

function FileExtensionIcon({ mimeType, status, step }: FileExtensionIconProps) {
  if (status === 'error') {
    return <Icon name="alert-circle" size={24} color={step === 'Upload' ? 'error' : 'errorText'} />;
  }
  if (!mimeType) return null;
  return <Icon name={mimeType === 'application/pdf' ? 'paperclip' : 'image'} size={24} />;
}

const styles = StyleSheet.create((theme) => ({
  row: { flexDirection: 'row', alignItems: 'center', gap: theme.spacing.sm },
  raised: { backgroundColor: theme.colors.surface },
  texts: { flex: 1 },
  nameless: { fontFamily: 'HelveticaNowTextIt' },
}));
