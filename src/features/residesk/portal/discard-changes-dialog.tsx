import { Dialog } from 'design-system';

type DiscardChangesDialogProps = {
  t: (key: 'title' | 'message' | 'discard' | 'keepEditing') => string;
  visible: boolean;
  onDiscard: () => void;
  onKeepEditing: () => void;
};

export function DiscardChangesDialog({
  t,
  visible,
  onDiscard,
  onKeepEditing,
}: DiscardChangesDialogProps) {
  return (
    <Dialog
      visible={visible}
      onDismiss={onKeepEditing}
      dismissable
      headerTitle={t('title')}
      description={t('message')}
      actions={[
        { label: t('discard'), onPress: onDiscard, trackingId: 'discard-dialog-discard' },
        {
          label: t('keepEditing'),
          onPress: onKeepEditing,
          trackingId: 'discard-dialog-keep-editing',
        },
      ]}
      testID="discard-changes-dialog"
    />
  );
}
