import { Money } from '@/shared/money/money';
import type { Quote } from '../offer-schemas';
import { toTermsVariables } from './use-terms-and-conditions';

const quote = (installmentFee: number) =>
  ({
    annualPremiumAmount: new Money(1200),
    downpaymentAmount: new Money(45.5),
    installmentAmount: new Money(10),
    installmentFee: new Money(installmentFee),
  }) as Quote;

test.each([
  ['Monthly', 2, { paymentPlan: 'monthly', hasInstallmentFee: true, installmentAmount: '$2.00' }],
  ['Monthly', 0, { paymentPlan: 'monthly', hasInstallmentFee: false, installmentAmount: '$0.00' }],
  ['Annual', 2, { paymentPlan: 'annually', hasInstallmentFee: false, installmentAmount: '$2.00' }],
] as const)('terms of the plan "%s" with a fee of %d', (plan, fee, expected) => {
  expect(toTermsVariables(quote(fee), plan, 'or')).toEqual({
    state: 'OR',
    annualPremiumAmount: '$1,200.00',
    downPaymentAmount: '$45.50',
    ...expected,
  });
});
