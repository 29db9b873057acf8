import { Money } from '@/shared/money/money';
import type { FeeRate } from './upcoming-payments';

const nothing = new Money(0);

/** A fixed fee stands as it is; a rate in per cent ("2.95") is taken of the amount, and rounded down. */
export function computeFeeAmount(amount: Money, rate: Money | string, minimum: Money): Money {
  if (rate instanceof Money) return rate;
  const hundredfold = amount.multiply(Number(rate));
  const fee = new Money(Math.trunc(hundredfold.value)).divide(100);
  return fee < minimum ? minimum : fee;
}

/** What leaves the account: the amount with its fee. */
export const computeTotalAmount = (amount: Money, feeRate: FeeRate): Money => {
  const rate = feeRate.__typename === 'FixedFeeRate' ? feeRate.amount : feeRate.percentage;
  return amount.add(computeFeeAmount(amount, rate, nothing));
};

export const feeWaived = (feeRate: FeeRate): boolean =>
  feeRate.__typename === 'FixedFeeRate' && feeRate.amount.equals(nothing);
