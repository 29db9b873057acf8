import { formatCurrencyWithMinimalPrecision } from '@/shared/money/format-currency';
import type { Quote } from '../offer-schemas';
import { PaymentPlan } from '../purchase-names';

/** "$12.50/mo", or "$138/year" for those who pay at once. */
export const writePrice = (quote: Quote, plan: PaymentPlan) =>
  plan === PaymentPlan.Monthly
    ? `${formatCurrencyWithMinimalPrecision(quote.installmentAmount)}/mo`
    : `${formatCurrencyWithMinimalPrecision(quote.annualPremiumAmount)}/year`;

/** What the card is charged with by the purchase. */
export const writeDueToday = (quote: Quote, plan: PaymentPlan) =>
  plan === PaymentPlan.Monthly
    ? quote.downpaymentAmount.format()
    : formatCurrencyWithMinimalPrecision(quote.annualPremiumAmount);
