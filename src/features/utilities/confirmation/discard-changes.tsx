import { Dialog } from 'design-system';
import { usePreventRemove } from 'expo-router';
import { useEffect } from 'react';
import { useTranslation } from 'react-i18next';
import { create } from 'zustand';

/** The way out of the form that waits for the resident's answer. */
const useHeld = create<{ leave?: () => void }>(() => ({}));
const forget = () => useHeld.setState({ leave: undefined });

/** Asks before the form is left with something that isn't saved. */
export function useDiscardGuard(hasChanges: boolean) {
  usePreventRemove(hasChanges, ({ repeat }) => useHeld.setState({ leave: repeat }));
  // Whoever is signed out meanwhile has nothing left to answer.
  useEffect(() => forget, []);
}

/** Stands above all pages: a link may take the form away while it lies below another one. */
export function DiscardChangesDialog() {
  const { leave } = useHeld();
  return leave && <Question leave={leave} />;
}

function Question({ leave }: { leave: () => void }) {
  const { t } = useTranslation('onboarding', { keyPrefix: 'utilities.discardDialog' });
  return (
    <Dialog
      visible
      onDismiss={forget}
      headerTitle={t('title')}
      description={t('message')}
      actions={[
        {
          label: t('discard'),
          type: 'text-destructive',
          trackingId: 'discard-dialog-discard',
          disableDismiss: true,
          onPress: () => {
            forget();
            leave();
          },
        },
        { label: t('keepEditing'), trackingId: 'discard-dialog-keep-editing' },
      ]}
      testID="discard-changes-dialog"
    />
  );
}
