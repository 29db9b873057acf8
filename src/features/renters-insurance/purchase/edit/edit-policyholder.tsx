import { useTranslation } from 'react-i18next';
import { BuyFlowModalName } from '../purchase-names';
import { EditScreen } from './edit-screen';

export function EditPolicyholder() {
  const { t } = useTranslation('rentersInsurance');
  return (
    <EditScreen
      title={t('steps.editPolicyholder.title')}
      stepName={BuyFlowModalName.PolicyholderDetailsEdit}
    />
  );
}
