import { ActionSheet, ButtonFooter, type ActionSheetProps } from 'design-system';
import { useTranslation } from 'react-i18next';

type CloseButtonActionSheetProps = Omit<ActionSheetProps, 'footer'> & {
  handleClose: () => void;
  /** Its button is tracked by this name too. */
  testID: string;
};

/** The frame of the insurance sheets: what they say, and a button that closes them. */
export function CloseButtonActionSheet({ handleClose, ...sheet }: CloseButtonActionSheetProps) {
  const { t } = useTranslation('rentersInsurance', { keyPrefix: 'components.actionSheet' });
  return (
    <ActionSheet
      {...sheet}
      footer={
        <ButtonFooter type="stacked">
          <ButtonFooter.Button
            text={t('close')}
            trackingId={`${sheet.testID}-close-button`}
            onPress={handleClose}
          />
        </ButtonFooter>
      }
    />
  );
}
