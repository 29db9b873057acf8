import { Dialog } from 'design-system';
import { useState, type ReactNode } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet } from 'react-native-unistyles';
import { AppMetadata } from './app-metadata';

type AppMetadataDialogProps = {
  /** Draws what opens the dialog. */
  trigger: (opener: { onPress: () => void }) => ReactNode;
};

export function AppMetadataDialog({ trigger }: AppMetadataDialogProps) {
  const { t } = useTranslation('common');
  const [isOpen, setIsOpen] = useState(false);
  const close = () => setIsOpen(false);
  return (
    <>
      <Dialog
        visible={isOpen}
        dismissable
        headerTitle={t('aboutApp.header')}
        actions={[{ label: t('close'), trackingId: 'close-app-metadata-dialog', onPress: close }]}
        onDismiss={close}
      >
        <AppMetadata rowStyle={styles.row} />
      </Dialog>
      {trigger({ onPress: () => setIsOpen(true) })}
    </>
  );
}

const styles = StyleSheet.create({ row: { paddingHorizontal: 0 } });
