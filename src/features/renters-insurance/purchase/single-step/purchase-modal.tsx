import { ButtonFooter } from 'design-system';
import { useTranslation } from 'react-i18next';
import { EditScreen, type EditScreenProps } from '../edit/edit-screen';
import { useReturnTo } from '../edit/use-modal-form';
import { useRecordOneTapBuyFlow } from '../payment/one-tap-event';
import { singleStepRoute } from '../flow/steps';

/** Closes the modal, hands over what was entered, and reports the purchase to the business. */
export function useReturnToPurchase() {
  const returnToPurchase = useReturnTo(singleStepRoute('purchase'));
  const record = useRecordOneTapBuyFlow();
  return (takeAlong: () => void) =>
    returnToPurchase(() => {
      takeAlong();
      record();
    });
}

type PurchaseModalProps = EditScreenProps & { saveTrackingId: string };

/** Where a part of the purchase is changed. */
export function PurchaseModal({
  onSave,
  saveDisabled,
  saveTrackingId,
  ...screen
}: PurchaseModalProps) {
  const { t } = useTranslation('rentersInsurance', { keyPrefix: 'form' });
  return (
    <EditScreen
      {...screen}
      forceDismissRoute={singleStepRoute('purchase')}
      StickyFooterComponent={
        onSave && (
          <ButtonFooter type="stacked">
            <ButtonFooter.Button
              text={t('save')}
              isDisabled={saveDisabled}
              trackingId={saveTrackingId}
              onPress={onSave}
            />
          </ButtonFooter>
        )
      }
    />
  );
}
