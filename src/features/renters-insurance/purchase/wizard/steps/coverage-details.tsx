import { useTranslation } from 'react-i18next';
import { ProductInfoProvider } from '../../product/product-info';
import { UpdateInvalidPolicyCoverageList } from '../../product/coverage-list-guards';
import { UpdateInvalidPolicyEffectiveDate } from '../../product/start-date';
import { WizardStep } from '../wizard-step';

export const CoverageDetailsStep = () => (
  <ProductInfoProvider>
    <UpdateInvalidPolicyCoverageList>
      <UpdateInvalidPolicyEffectiveDate>
        <CoverageDetailsScreen />
      </UpdateInvalidPolicyEffectiveDate>
    </UpdateInvalidPolicyCoverageList>
  </ProductInfoProvider>
);

function CoverageDetailsScreen() {
  const { t } = useTranslation('rentersInsurance', { keyPrefix: 'steps.coverageDetails' });
  return <WizardStep stepName="coverage-details" title={t('title')} />;
}
