import type { TFunction } from 'i18next';
import { formatCurrencyWithMinimalPrecision } from '@/shared/money/format-currency';
import type { Quote } from '../offer-schemas';
import { PaymentPlan } from '../purchase-names';

/** "$12.50/mo", or "$138/year" for those who pay at once. */
export const writePrice = (
  { installmentAmount, annualPremiumAmount }: Quote,
  plan: PaymentPlan,
  t: TFunction<'rentersInsurance', 'singleStepBuyFlow'>,
) =>
  plan === PaymentPlan.Monthly
    ? t('priceByMonth', { price: formatCurrencyWithMinimalPrecision(installmentAmount) })
    : t('priceByYear', { price: formatCurrencyWithMinimalPrecision(annualPremiumAmount) });

/** What the card is charged with by the purchase. */
export const writeDueToday = (quote: Quote, plan: PaymentPlan) =>
  plan === PaymentPlan.Monthly
    ? quote.downpaymentAmount.format()
    : formatCurrencyWithMinimalPrecision(quote.annualPremiumAmount);
