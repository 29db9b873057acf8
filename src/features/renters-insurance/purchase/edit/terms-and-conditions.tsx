import { useTranslation } from 'react-i18next';
import { BuyFlowModalName } from '../purchase-names';
import { EditScreen } from './edit-screen';

export function TermsAndConditions() {
  const { t } = useTranslation('rentersInsurance');
  return (
    <EditScreen
      title={t('steps.termsAndConditions.title')}
      stepName={BuyFlowModalName.TermsAndConditions}
    />
  );
}
