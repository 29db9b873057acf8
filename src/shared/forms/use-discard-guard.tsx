import { Dialog } from 'design-system';
import { usePreventRemove } from 'expo-router';
import { useState } from 'react';

/** The texts of the question. */
type Texts = (key: 'title' | 'message' | 'discard' | 'keepEditing') => string;

type Unsaved = {
  hasChanges: boolean;
  /** Called when the resident gives them up. */
  forget?: () => void;
};

/** Asks before a form with unsaved changes is left. What was saved is left without a question. */
export function useDiscardGuard({ hasChanges, forget }: Unsaved, t: Texts) {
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
        t={t}
        visible={held !== undefined}
        onDiscard={() => {
          forget?.();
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
  t: Texts;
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
