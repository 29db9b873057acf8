/*
 * Lets the user choose how to pay for the quote selected earlier. The plan is a controlled field
 * of the shared purchase form: PaymentSummary shows its value and reports changes straight back
 * into the form, where other steps read it. A missing quote counts as loading, which locks
 * navigation and holds back validation events.
 */
import { Text } from 'design-system';
import { useController } from 'react-hook-form';
import { useTranslation } from 'react-i18next';
import { useBuyFlowForm } from '../../flow/buy-flow-form';
import { PaymentSummary } from '../../payment/payment-summary';
import { ProductInfoProvider } from '../../product/product-info';
import { WhileOnOffer } from '../../product/while-on-offer';
import { QuoteProblemBanner } from '../../quotes/quote-problem-banner';
import { SteadyHeight } from '../../quotes/steady-height';
import { useChosenQuote } from '../../quotes/use-quotes';
import { useSetBuyFlowNavigationDisabled } from '../../flow/navigation-lock';
import { useCreateBuyFlowValidationErrorEvent } from '../../flow/use-create-buy-flow-validation-error-event';
import { useFieldsAreInvalid } from '../../flow/use-fields-are-invalid';
import { WizardStep } from '../wizard-step';

export const PaymentPlanDetailsRoute = () => (
  <ProductInfoProvider>
    <WhileOnOffer>
      <PaymentPlanDetailsScreen />
    </WhileOnOffer>
  </ProductInfoProvider>
);

function PaymentPlanDetailsScreen() {
  const { t } = useTranslation('rentersInsurance', { keyPrefix: 'steps.paymentPlanDetails' });
  const { control } = useBuyFlowForm();
  // Binds to the same policy.paymentPlan path that is checked for validity below; the two must
  // name the same field, or the lock would follow a different value from the one on screen.
  const { field } = useController({ control, name: 'policy.paymentPlan' });
  const quote = useChosenQuote();

  const isInvalid = useFieldsAreInvalid(['policy.paymentPlan']);
  // While the quote is missing, PaymentSummary is still rendered and receives undefined, so it has
  // to cope with that.
  const isLoading = !quote;
  useSetBuyFlowNavigationDisabled(isInvalid || isLoading);
  useCreateBuyFlowValidationErrorEvent({
    data: { payment_plan: field.value },
    invalid: isInvalid,
    pause: isLoading,
  });
  return (
    <WizardStep
      stepName="payment-plan-details"
      title={t('title')}
      footnote={<Text color="onSurfaceVariant">{t('cancelAnytimeForProratedRefund')}</Text>}
    >
      <QuoteProblemBanner stepName="payment-plan-details" />
      <SteadyHeight isWaiting={isLoading}>
        <PaymentSummary quote={quote} plan={field.value} onChange={field.onChange} />
      </SteadyHeight>
    </WizardStep>
  );
}
