import { useTranslation } from 'react-i18next';
import { EditScreen } from '../edit/edit-screen';
import { BuyFlowModalName } from '../purchase-names';

export function EditInsuredDetails() {
  const { t } = useTranslation('rentersInsurance');
  return (
    <EditScreen
      title={t('singleStepBuyFlow.editInsuredDetails.title')}
      stepName={BuyFlowModalName.InsuredDetailsEdit}
      forceDismissRoute="/renters-insurance/buy/single-step/purchase"
    />
  );
}
