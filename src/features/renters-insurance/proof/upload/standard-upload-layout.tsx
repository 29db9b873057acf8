import { usePathname } from 'expo-router';
import { useTranslation } from 'react-i18next';
import { ProofPage } from '../proof-page';
import { useProofExit } from '../use-proof-exit';

export function StandardUploadLayout() {
  const { t } = useTranslation('rentersInsurance');
  const isFeedback = usePathname().endsWith('/feedback');
  return (
    <ProofPage
      title={t(isFeedback ? 'feedback.header' : 'tpi.header.headline')}
      exit={useProofExit()}
      testID="ri-upload-flow-page"
    />
  );
}
