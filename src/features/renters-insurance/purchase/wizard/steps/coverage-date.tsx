import { Text } from 'design-system';
import { useTranslation } from 'react-i18next';
import { ProductInfoProvider } from '../../product/product-info';
import { PolicyEffectiveDatePicker } from '../../product/policy-effective-date-picker';
import { RedirectInvalidPolicyCoverageList } from '../../product/coverage-list-guards';
import { WizardStep } from '../wizard-step';

export const CoverageDateStep = () => (
  <ProductInfoProvider>
    <RedirectInvalidPolicyCoverageList>
      <CoverageDateScreen />
    </RedirectInvalidPolicyCoverageList>
  </ProductInfoProvider>
);

function CoverageDateScreen() {
  const { t } = useTranslation('rentersInsurance', { keyPrefix: 'steps.coverageDate' });
  return (
    <WizardStep
      stepName="coverage-date"
      title={t('title')}
      footnote={
        <Text type="body-medium" color="onSurfaceVariant">
          {t('pageSubtitle')}
        </Text>
      }
    >
      <PolicyEffectiveDatePicker />
    </WizardStep>
  );
}
