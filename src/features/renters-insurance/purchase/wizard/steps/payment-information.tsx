import { useTranslation } from 'react-i18next';
import { ProductInfoProvider } from '../../product/product-info';
import { RedirectInvalidPolicyCoverageList } from '../../product/coverage-list-guards';
import { RedirectInvalidPolicyEffectiveDate } from '../../product/start-date';
import { WizardStep } from '../wizard-step';

export const PaymentInformationStep = () => (
  <ProductInfoProvider>
    <RedirectInvalidPolicyCoverageList>
      <RedirectInvalidPolicyEffectiveDate>
        <PaymentInformationScreen />
      </RedirectInvalidPolicyEffectiveDate>
    </RedirectInvalidPolicyCoverageList>
  </ProductInfoProvider>
);

function PaymentInformationScreen() {
  const { t } = useTranslation('rentersInsurance', { keyPrefix: 'steps.paymentInformation' });
  return <WizardStep stepName="payment-information" title={t('title')} />;
}
