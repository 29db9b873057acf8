import { ButtonFooter, Heading, Skeleton, SkeletonText, Text } from 'design-system';
import { useIsFocused, useRouter } from 'expo-router';
import { useEffect, useEffectEvent, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { View } from 'react-native';
import { StyleSheet } from 'react-native-unistyles';
import { LoadingSpinner } from '@/shared/page/loading-spinner';
import { ContentScrollView } from '../../coverage/controls/edge-to-edge-page';
import { LegalInfoFooter } from '../../coverage/help/legal-info-footer';
import { useBuyFlowStore } from '../buy-flow-store';
import { useBuyFlowForm, useBuyFlowValue } from '../flow/buy-flow-form';
import { useBlockBackWhileBusy } from '../flow/use-block-back-while-busy';
import { getAddressSchema } from '../form-schemas';
import { BillingInfo } from '../payment/billing-info';
import { useOneTapEvent, useRecordOneTapBuyFlow } from '../payment/one-tap-event';
import { PaymentForm } from '../payment/payment-form';
import { PurchaseButton } from '../payment/purchase-button';
import { TermsLine } from '../payment/terms-line';
import { usePaymentInformation } from '../payment/use-payment-information';
import { AlreadyCovered } from '../product/already-covered';
import { LeaseShortfall } from '../quotes/lease-shortfall';
import { useProductRefusal } from '../product/product-info';
import { SteadyHeight } from '../quotes/steady-height';
import { useChosenQuote } from '../quotes/use-quotes';
import { BuyFlowAlertBanner } from '../controls/buy-flow-alert-banner';
import { PaymentPlanChoice } from './payment-plan-choice';
import { useFillPurchase } from './purchase-defaults';
import { PurchaseRows } from './purchase-rows';
import { singleStepRoute } from '../flow/steps';
import { useCheckAddressOnce } from './use-check-address-once';

/** The whole purchase on one screen: what is bought, for whom, and with which card. */
export function PurchaseRoute() {
  const { isFilled, isPackageMissing } = useFillPurchase();
  const refusal = useProductRefusal();
  const [isOpen, setIsOpen] = useState(false);
  // Once open, it stays mounted while data reloads, because somebody may be typing a card number.
  if ((isFilled || refusal) && !isOpen) setIsOpen(true);
  return isOpen ? <Purchase isPackageMissing={isPackageMissing} /> : <LoadingSpinner />;
}

function Purchase({ isPackageMissing }: { isPackageMissing: boolean }) {
  const { t } = useTranslation('rentersInsurance', { keyPrefix: 'singleStepBuyFlow' });
  const router = useRouter();
  const { handleSubmit } = useBuyFlowForm();
  const payment = usePaymentInformation({
    confirmationRoute: singleStepRoute('confirmation'),
    describeOneTap: useOneTapEvent(),
  });
  const quote = useChosenQuote();
  const quoteProblem = useQuoteProblem(isPackageMissing);
  useCheckAddressOnce();
  useRecordWhenLeft();
  useBlockBackWhileBusy();

  const [hasHadQuote, setHasHadQuote] = useState(false);
  if (quote && !hasHadQuote) setHasHadQuote(true);

  const problem = quote ? undefined : quoteProblem;
  // Whoever is back with their card finds it where it was, also while prices are asked for again.
  const isFormHidden = problem !== undefined;
  return (
    <>
      <ContentScrollView>
        <View style={styles.title}>
          <Heading>{t('purchaseTitle')}</Heading>
          <Text color="onSurfaceVariant">{t('purchaseSubtitle')}</Text>
        </View>
        <AlreadyCovered />
        {problem && <BuyFlowAlertBanner text={problem} />}
        <LeaseShortfall />
        <PurchaseRows quote={quote} isPlanDisabled={problem !== undefined} />
        {!problem && (
          <SteadyHeight isWaiting={!quote}>
            {quote ? <PaymentPlanChoice quote={quote} /> : <PaymentPlanSkeleton />}
          </SteadyHeight>
        )}
        {payment.errorMessage && !problem && (
          <BuyFlowAlertBanner text={payment.errorMessage} policyId={payment.policyOnFile} />
        )}
        {/* Hidden, not removed: the form keeps the card that "Purchase" charges. */}
        {hasHadQuote && (
          <View aria-hidden={isFormHidden} style={isFormHidden && styles.hidden}>
            <Heading type="title-medium" style={styles.paymentTitle}>
              {t('paymentDetails')}
            </Heading>
            <PaymentForm {...payment} />
            <BillingInfo
              editBillingAddressHref={singleStepRoute('purchase/edit-billing-address')}
              trackingId="ri-single-step-edit-billing-address-button"
            />
          </View>
        )}
        <View style={styles.atBottom}>
          {!problem && (
            <TermsLine
              href={singleStepRoute('terms-and-conditions')}
              trackingId="ri-single-step-terms-button"
            />
          )}
          <LegalInfoFooter />
        </View>
      </ContentScrollView>
      <ButtonFooter type="stacked" showDivider>
        <PurchaseButton
          variant="button"
          {...payment}
          isDisabled={!quote || !payment.canPurchase}
          handleSubmit={() => void handleSubmit(payment.handleBind)()}
          trackingId="ri-single-step-purchase-button"
        />
        <ButtonFooter.Button
          type="outlined"
          text={t('backButton')}
          trackingId="ri-single-step-back-button"
          // After a reload, no screen lies below to go back to.
          onPress={() => router.dismissTo(singleStepRoute('start'))}
        />
      </ButtonFooter>
    </>
  );
}

/** Why there is no price. */
function useQuoteProblem(isPackageMissing: boolean) {
  const { t } = useTranslation('rentersInsurance', { keyPrefix: 'singleStepBuyFlow' });
  const [address, scrubResult] = useBuyFlowValue(['property.address', 'scrubResult']);
  const message = useBuyFlowStore((state) => state.quoteProblemMessage);
  const refusal = useProductRefusal();
  // Without a complete address, no quotes are asked for.
  const isAddressMissing = !getAddressSchema().safeParse(address).success;
  const isRefused = !address?.verified && scrubResult !== undefined && !scrubResult?.valid;
  const reasons = [
    isAddressMissing && t('validateAddressForCoverage'),
    refusal,
    isPackageMissing && t('errors.packageNotFound'),
    message && isRefused && t('validateAddressForCoverage'),
    message,
  ];
  return reasons.find(Boolean) || undefined;
}

/** Tells the business how the purchase stands each time that another screen takes the place of this one. */
function useRecordWhenLeft() {
  const isFocused = useIsFocused();
  const recordPurchase = useRecordOneTapBuyFlow();
  const record = useEffectEvent(() => recordPurchase());
  useEffect(() => (isFocused ? () => record() : undefined), [isFocused]);
}

const PaymentPlanSkeleton = () => (
  <View style={styles.placeholders}>
    <SkeletonText type="title" style={styles.placeholderTitle} />
    <Skeleton style={styles.annual} />
    <Skeleton style={styles.monthly} />
  </View>
);

const styles = StyleSheet.create((theme) => ({
  title: { gap: theme.spacing.xs },
  hidden: { display: 'none' },
  paymentTitle: { marginBottom: theme.spacing.sm },
  atBottom: { marginTop: 'auto', gap: theme.spacing.md },
  placeholders: { gap: theme.spacing.xs },
  placeholderTitle: { width: '60%' },
  annual: { height: 88 },
  monthly: { height: 56 },
}));
