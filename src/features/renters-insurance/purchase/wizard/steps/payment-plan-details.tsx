import { useTranslation } from 'react-i18next';
import { ProductInfoProvider } from '../../product/product-info';
import { RedirectInvalidPolicyCoverageList } from '../../product/coverage-list-guards';
import { RedirectInvalidPolicyEffectiveDate } from '../../product/start-date';
import { WizardStep } from '../wizard-step';

export const PaymentPlanDetailsStep = () => (
  <ProductInfoProvider>
    <RedirectInvalidPolicyCoverageList>
      <RedirectInvalidPolicyEffectiveDate>
        <PaymentPlanDetailsScreen />
      </RedirectInvalidPolicyEffectiveDate>
    </RedirectInvalidPolicyCoverageList>
  </ProductInfoProvider>
);

function PaymentPlanDetailsScreen() {
  const { t } = useTranslation('rentersInsurance', { keyPrefix: 'steps.paymentPlanDetails' });
  return <WizardStep stepName="payment-plan-details" title={t('title')} />;
}
