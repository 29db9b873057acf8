import { useTranslation } from 'react-i18next';
import { BuyFlowModalName } from '../purchase-names';
import { EditScreen } from './edit-screen';

export function EditBillingInformation() {
  const { t } = useTranslation('rentersInsurance');
  return (
    <EditScreen
      title={t('steps.billingAddress.title')}
      stepName={BuyFlowModalName.BillingAddressEdit}
    />
  );
}
