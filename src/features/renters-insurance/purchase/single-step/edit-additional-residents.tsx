import { useTranslation } from 'react-i18next';
import { EditScreen } from '../edit/edit-screen';
import { BuyFlowModalName } from '../purchase-names';

export function EditAdditionalResidents() {
  const { t } = useTranslation('rentersInsurance');
  return (
    <EditScreen
      title={t('singleStepBuyFlow.additionalResidents')}
      stepName={BuyFlowModalName.AdditionalResidentsEdit}
      forceDismissRoute="/renters-insurance/buy/single-step/purchase"
    />
  );
}
