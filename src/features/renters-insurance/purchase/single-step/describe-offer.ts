import { Money } from '@/shared/money/money';
import type { CoveragePackage } from '../offer-schemas';
import { writeAmounts, writeWhole } from './package-amounts';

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
