import { usePathname } from 'expo-router';
import { useTranslation } from 'react-i18next';
import { useSingleStepBuyFlowRoute } from '../../purchase/use-single-step-buy-flow-route';
import { ProofPage } from '../proof-page';
import { useProofExit } from '../use-proof-exit';

export function StandardUploadLayout() {
  const { t } = useTranslation('rentersInsurance');
  const isFeedback = usePathname().endsWith('/feedback');
  return (
    <ProofPage
      title={t(isFeedback ? 'feedback.header' : 'tpi.header.headline')}
      exit={useProofExit(useSingleStepBuyFlowRoute())}
      testID="ri-upload-flow-page"
    />
  );
}
