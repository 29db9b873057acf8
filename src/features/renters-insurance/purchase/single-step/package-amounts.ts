import { Money } from '@/shared/money/money';
import type { CoveragePackage } from '../offer-schemas';

/** "$25,000" */
export const writeWhole = (amount: Money) => amount.format({ precision: 0 });

/** What a package insures, in whole dollars. */
export function writeAmounts({ coverageList, lossOfUse }: CoveragePackage, contentsElse = 0) {
  const amountOf = (wanted: string) => coverageList.find(({ name }) => name === wanted)?.amount;
  const contents = amountOf('contents') ?? new Money(contentsElse);
  return {
    liability: writeWhole(amountOf('liability') ?? new Money(0)),
    contents: writeWhole(contents),
    lossOfUse: writeWhole(contents.multiply(lossOfUse)),
  };
}
