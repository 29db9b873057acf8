import { useTranslation } from 'react-i18next';
import { BuyFlowModalName } from '../purchase-names';
import { EditScreen } from './edit-screen';

export function PolicySummary() {
  const { t } = useTranslation('rentersInsurance');
  return (
    <EditScreen title={t('steps.policySummary.title')} stepName={BuyFlowModalName.PolicySummary} />
  );
}
