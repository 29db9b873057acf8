import { ButtonFooter } from 'design-system';
import type { ReactNode } from 'react';
import { useTranslation } from 'react-i18next';
import { EditScreen } from '../edit/edit-screen';
import { useReturnTo } from '../edit/use-modal-form';
import { useRecordOneTapBuyFlow } from '../payment/one-tap-event';
import type { BuyFlowModalName } from '../purchase-names';
import { singleStepRoute } from './single-step-routes';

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

type PurchaseModalProps = {
  title: string;
  stepName: BuyFlowModalName;
  /** Absent where there is nothing to save. */
  onSave?: () => void;
  saveDisabled?: boolean;
  saveTrackingId: string;
  children: ReactNode;
};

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
