import type { TFunction } from 'i18next';
import { formatCurrencyWithMinimalPrecision } from '@/shared/money/format-currency';
import type { Quote } from '../offer-schemas';
import type { PaymentPlan } from '../purchase-names';

/** "$12.50/mo", or "$138/year" for those who pay at once. */
export const writePrice = (
  { installmentAmount, annualPremiumAmount }: Quote,
  plan: PaymentPlan,
  t: TFunction<'rentersInsurance', 'singleStepBuyFlow'>,
) =>
  ({
    Monthly: t('priceByMonth', { price: formatCurrencyWithMinimalPrecision(installmentAmount) }),
    Annual: t('priceByYear', { price: formatCurrencyWithMinimalPrecision(annualPremiumAmount) }),
  })[plan];

/** What the card is charged with by the purchase. */
export const writeDueToday = (quote: Quote, plan: PaymentPlan) =>
  ({
    Monthly: quote.downpaymentAmount.format(),
    Annual: formatCurrencyWithMinimalPrecision(quote.annualPremiumAmount),
  })[plan];
