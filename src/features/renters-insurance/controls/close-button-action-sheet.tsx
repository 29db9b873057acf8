import { ActionSheet, ButtonFooter, type ActionSheetProps } from 'design-system';
import { useTranslation } from 'react-i18next';

type CloseButtonActionSheetProps = Omit<ActionSheetProps, 'footer'> & {
  handleClose: () => void;
  trackingId?: string;
};

/** The frame of the insurance sheets: what they say, and a button that closes them. */
export function CloseButtonActionSheet({
  handleClose,
  trackingId,
  ...sheet
}: CloseButtonActionSheetProps) {
  const { t } = useTranslation('rentersInsurance', { keyPrefix: 'components.actionSheet' });
  return (
    <ActionSheet
      {...sheet}
      footer={
        <ButtonFooter type="stacked">
          <ButtonFooter.Button text={t('close')} trackingId={trackingId} onPress={handleClose} />
        </ButtonFooter>
      }
    />
  );
}
