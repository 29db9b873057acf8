import { useTranslation } from 'react-i18next';
import { ProductInfoProvider } from '../../product/product-info';
import { WizardStep } from '../wizard-step';

export const AdditionalOccupantsCoveredStep = () => (
  <ProductInfoProvider>
    <AdditionalOccupantsCoveredScreen />
  </ProductInfoProvider>
);

function AdditionalOccupantsCoveredScreen() {
  const { t } = useTranslation('rentersInsurance', {
    keyPrefix: 'steps.additionalOccupantsCovered',
  });
  return <WizardStep stepName="additional-occupants-covered" title={t('title')} />;
}
