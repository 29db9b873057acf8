import { useTranslation } from 'react-i18next';
import { BuyFlowModalName } from '../purchase-names';
import { EditScreen } from './edit-screen';

export function AddNewResidentForm() {
  const { t } = useTranslation('rentersInsurance');
  return (
    <EditScreen
      title={t('steps.additionalOccupantsCovered.addAnotherResident')}
      stepName={BuyFlowModalName.AdditionalOccupantsCoveredEdit}
    />
  );
}
