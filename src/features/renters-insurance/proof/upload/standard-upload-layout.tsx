import { usePathname } from 'expo-router';
import { useTranslation } from 'react-i18next';
import { ProofPage } from '../proof-page';
import { useProofExit, useProofStart } from '../use-proof-exit';

export function StandardUploadLayout() {
  const { t } = useTranslation('rentersInsurance');
  const isFeedback = usePathname().endsWith('/feedback');
  return (
    <ProofPage
      title={t(isFeedback ? 'feedback.header' : 'tpi.header.headline')}
      exit={useProofExit(useProofStart())}
      testID="ri-upload-flow-page"
    />
  );
}
