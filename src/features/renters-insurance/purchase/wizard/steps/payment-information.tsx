/*
 * Takes the payment and buys the policy. usePaymentInformation holds the state and handlers of the
 * payment; the screen spreads its result into both the card form and the purchase button, so the
 * two work on the same payment. Its flags also set the navigation lock, which is read back to
 * disable the button. A successful submit of the purchase form passes the values to handleBind.
 */
import { useTranslation } from 'react-i18next';
import { useBuyFlowForm, useBuyFlowValue } from '../../flow/buy-flow-form';
import { BillingInfo } from '../../payment/billing-info';
import { DueToday } from '../../payment/due-today';
import { PaymentForm } from '../../payment/payment-form';
import { PurchaseButton } from '../../payment/purchase-button';
import { useSnapshotCurrentCoverageList } from '../../payment/price-snapshots';
import { TermsLine } from '../../payment/terms-line';
import { usePaymentInformation } from '../../payment/use-payment-information';
import { LeaseShortfall } from '../../quotes/lease-shortfall';
import { ProductInfoProvider } from '../../product/product-info';
import { WhileOnOffer } from '../../product/while-on-offer';
import { QuoteProblemBanner } from '../../quotes/quote-problem-banner';
import { SteadyHeight } from '../../quotes/steady-height';
import { BuyFlowAlertBanner } from '../../controls/buy-flow-alert-banner';
import {
  useIsBuyFlowNavigationDisabled,
  useSetBuyFlowNavigationDisabled,
} from '../../flow/navigation-lock';
import { routeOf } from '../../flow/steps';
import { useCreateBuyFlowValidationErrorEvent } from '../../flow/use-create-buy-flow-validation-error-event';
import { WizardStep } from '../wizard-step';

export const PaymentInformationRoute = () => (
  <ProductInfoProvider>
    <WhileOnOffer>
      <PaymentInformationScreen />
    </WhileOnOffer>
  </ProductInfoProvider>
);

/**
 * As a constant it keeps its literal type, which WizardStep requires, and the layout, the
 * snapshot, the banners and the edit route all use the same name.
 */
const stepName = 'payment-information';

function PaymentInformationScreen() {
  const { t } = useTranslation('rentersInsurance', { keyPrefix: 'steps.paymentInformation' });
  // handleSubmit(fn) doesn't submit; it returns a function that validates the form and calls fn
  // only with valid values. That is why the button's handler below calls the result at once.
  const { handleSubmit } = useBuyFlowForm();
  const payment = usePaymentInformation({ confirmationRoute: routeOf('confirmation') });
  const { errorMessage, fieldsAreInvalid, isLoading } = payment;

  useSnapshotCurrentCoverageList(stepName);
  useSetBuyFlowNavigationDisabled(fieldsAreInvalid || isLoading);
  useCreateBuyFlowValidationErrorEvent({
    data: useBuyFlowValue('policyholder.billingAddress'),
    invalid: fieldsAreInvalid,
    pause: isLoading,
  });
  // WizardStep applies the lock only to its default "Next" button. This step replaces that button,
  // so it has to read the lock itself and pass it on.
  const isLocked = useIsBuyFlowNavigationDisabled();

  // In the purchase button, isDisabled and handleSubmit come after the spread of payment so that
  // they win over properties of the same name. An error message takes the place of the quote
  // banner, so the two don't show together, and its banner gets no step name while
  // payment.isUnsent holds.
  return (
    <WizardStep
      stepName={stepName}
      title={t('title')}
      footnote={
        <TermsLine
          href="/renters-insurance/buy/standard/terms-and-conditions"
          trackingId="ri-terms-and-conditions-button"
        />
      }
      nextButton={
        <PurchaseButton
          {...payment}
          isDisabled={isLocked || !payment.canPurchase}
          handleSubmit={() => void handleSubmit(payment.handleBind)()}
        />
      }
    >
      <LeaseShortfall />
      {errorMessage ? (
        <BuyFlowAlertBanner
          text={errorMessage}
          stepName={payment.isUnsent ? undefined : stepName}
          policyId={payment.policyOnFile}
        />
      ) : (
        <QuoteProblemBanner stepName={stepName} />
      )}
      <SteadyHeight isWaiting={!payment.downPaymentAmount}>
        <DueToday amount={payment.downPaymentAmount} />
      </SteadyHeight>
      <PaymentForm {...payment} />
      <BillingInfo editBillingAddressHref={`${routeOf(stepName)}/edit-billing-address`} />
    </WizardStep>
  );
}
