import { useTranslation } from 'react-i18next';
import { BuyFlowModalName } from '../purchase-names';
import { EditScreen } from './edit-screen';

export function EditPropertyInformation() {
  const { t } = useTranslation('rentersInsurance');
  return (
    <EditScreen
      title={t('steps.editPropertyInformation.title')}
      stepName={BuyFlowModalName.PropertyInformationEdit}
    />
  );
}
