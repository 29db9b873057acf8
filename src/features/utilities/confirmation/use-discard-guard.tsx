import { Dialog } from 'design-system';
import { usePreventRemove } from 'expo-router';
import { useState } from 'react';
import { useTranslation } from 'react-i18next';

/** Asks before a form with unsaved changes is left. What was saved is left without a question. */
export function useDiscardGuard(hasChanges: boolean) {
  const [isOver, setIsOver] = useState(false);
  const [held, setHeld] = useState<{ leave: () => void }>();
  const stopAsking = usePreventRemove(hasChanges && !isOver, ({ repeat }) =>
    setHeld({ leave: repeat }),
  );
  return {
    leaveSaved: (leave: () => void) => {
      setIsOver(true);
      stopAsking();
      leave();
    },
    dialog: (
      <DiscardChangesDialog
        visible={held !== undefined}
        onDiscard={() => {
          setIsOver(true);
          setHeld(undefined);
          held?.leave();
        }}
        onKeepEditing={() => setHeld(undefined)}
      />
    ),
  };
}

type DiscardChangesDialogProps = {
  visible: boolean;
  onDiscard: () => void;
  onKeepEditing: () => void;
};

function DiscardChangesDialog({ visible, onDiscard, onKeepEditing }: DiscardChangesDialogProps) {
  const { t } = useTranslation('onboarding', { keyPrefix: 'utilities.discardDialog' });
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
