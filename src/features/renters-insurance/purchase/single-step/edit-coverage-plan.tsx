import { useTranslation } from 'react-i18next';
import { EditScreen } from '../edit/edit-screen';
import { BuyFlowModalName } from '../purchase-names';

export function EditCoveragePlan() {
  const { t } = useTranslation('rentersInsurance');
  return (
    <EditScreen
      title={t('singleStepBuyFlow.coveragePlan')}
      stepName={BuyFlowModalName.CoveragePlanEdit}
      forceDismissRoute="/renters-insurance/buy/single-step/purchase"
    />
  );
}
