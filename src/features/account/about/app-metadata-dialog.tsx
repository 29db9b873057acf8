import { Dialog } from 'design-system';
import { useState, type ReactNode } from 'react';
import { useTranslation } from 'react-i18next';
import { View } from 'react-native';
import { pageStyles } from '@/shared/page/page-styles';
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
        <View style={pageStyles.rows}>
          <AppMetadata />
        </View>
      </Dialog>
      {trigger({ onPress: () => setIsOpen(true) })}
    </>
  );
}
