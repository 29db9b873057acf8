import { Money } from '@/shared/money/money';
import type { CoveragePackage } from '../offer-schemas';

/** "$25,000" */
const writeWhole = (amount: Money) => amount.format({ precision: 0 });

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

const USUAL_LIABILITY = new Money(100_000);
const USUAL_CONTENTS = 25_000;

type Requirement = { isRequired: boolean; requiredAmount?: Money | null };

/** What the offered package insures, and whether that meets the lease's requirement. */
export function describeOffer(item: CoveragePackage, { isRequired, requiredAmount }: Requirement) {
  const { contents, lossOfUse } = writeAmounts(item, USUAL_CONTENTS);
  const required = (isRequired && requiredAmount) || USUAL_LIABILITY;
  const liability = item.coverageList.find(({ name }) => name === 'liability')?.amount ?? required;
  return {
    required: writeWhole(required),
    liability: writeWhole(liability),
    contents,
    lossOfUse,
    meetsLease: isRequired && liability >= required,
  };
}
