import { useTranslation } from 'react-i18next';
import { EditScreen } from '../edit/edit-screen';
import { BuyFlowModalName } from '../purchase-names';

export function EditSingleStepBillingInformation() {
  const { t } = useTranslation('rentersInsurance');
  return (
    <EditScreen
      title={t('steps.billingAddress.title')}
      stepName={BuyFlowModalName.BillingAddressEdit}
      forceDismissRoute="/renters-insurance/buy/single-step/purchase"
    />
  );
}
