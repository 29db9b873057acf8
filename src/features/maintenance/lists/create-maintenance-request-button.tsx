import { Button, Dialog, DialogPortal, IconButton, Text, type ButtonProps } from 'design-system';
import { useRouter } from 'expo-router';
import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { useAfterDialog } from '@/shared/navigation/use-after-dialog';
import { useIsInFront } from '@/shared/navigation/use-when-in-front';
import { useMaintenancePolicy } from '../use-maintenance-policy';

/** What is longer scrolls. */
const LONGEST_POLICY = 200;

type CreateMaintenanceRequestButtonProps = Pick<ButtonProps, 'style'> & {
  asIcon?: boolean;
  isHeader?: boolean;
  buttonType?: 'filled' | 'tonal';
};

/** Begins a new request, after the property manager's instructions if there are any. */
export function CreateMaintenanceRequestButton({
  style,
  asIcon = false,
  isHeader = false,
  buttonType,
}: CreateMaintenanceRequestButtonProps) {
  const { t } = useTranslation('maintenance');
  const router = useRouter();
  const isInFront = useIsInFront();
  const policy = useMaintenancePolicy();
  const [dialog, setDialog] = useState<'open' | 'closing'>();

  // Not pushed: the page opens once, however often one presses.
  const open = () => router.navigate('/maintenance/new');
  useAfterDialog(dialog === 'closing', () => {
    setDialog(undefined);
    if (isInFront()) open();
  });

  const press = {
    trackingId: 'new-maintenance-request',
    style,
    onPress: () => (policy ? setDialog('open') : open()),
  };
  return (
    <>
      {asIcon ? (
        <IconButton {...press} icon="plus" type="tonal" aria-label={t('newMaintenanceRequest')} />
      ) : (
        <Button
          {...press}
          icon="plus"
          type={buttonType}
          text={t('newRequest')}
          maxFontSizeMultiplier={isHeader ? 1 : undefined}
        />
      )}
      <DialogPortal>
        <Dialog
          visible={dialog === 'open'}
          dismissable
          onDismiss={() => setDialog(undefined)}
          headerTitle={t('pmInstructions')}
          actions={[
            {
              label: t('continue'),
              type: 'filled',
              trackingId: 'continue-create-maintenance-request',
              disableDismiss: true,
              onPress: () => setDialog('closing'),
            },
            { label: t('cancel'), trackingId: 'cancel-create-maintenance-request' },
          ]}
          scrollProps={{ style: { maxHeight: LONGEST_POLICY } }}
        >
          <Text type="body-medium">{policy}</Text>
        </Dialog>
      </DialogPortal>
    </>
  );
}
