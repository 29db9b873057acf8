import type { Coverage, InsuredAddress } from '../seed/renters-insurance-purchase.ts';
import { problem } from './context.ts';

type Policy = { coverageList: Coverage[]; effectiveDate: string; numberOfRoommates: number };

/** In cents a month. */
const prices: Record<string, number> = {
  earthquake: 350,
  pet_damage: 200,
  'water_backup default': 125,
  'water_backup max': 275,
  hurricane: 900,
};

const priceOf = ({ name, type, amount }: Coverage) =>
  name === 'contents'
    ? Number(amount) / 25
    : (prices[`${name} ${type}`] ?? prices[type === 'disabled' ? '' : name] ?? 0);

const money = (cents: number) => (cents / 100).toFixed(2);

/**
 * Whatever a price depends on changes its cents: each package, day, state and number of people has one of
 * its own.
 */
function quote({ state = '' }: InsuredAddress, place: number, policy: Policy) {
  const { coverageList, effectiveDate, numberOfRoommates } = policy;
  const dayOfMonth = Number(effectiveDate.slice(-2));
  const month =
    coverageList.reduce((sum, coverage) => sum + priceOf(coverage), 0) +
    (state === 'OR' ? 0 : 50) +
    100 * numberOfRoommates +
    dayOfMonth;
  const fee = 200;
  return {
    __typename: 'RentersInsuranceQuote',
    coverageList,
    annualPremiumAmount: money(month * 11),
    monthlyPremiumAmount: money(month * 12),
    installmentAmount: money(month),
    installmentFee: money(fee),
    // The first and the last month, and what is paid once.
    downpaymentAmount: money(2 * month + fee + 2500),
    policyFee: money(2500),
    referenceNumber: Number(effectiveDate.replaceAll('-', '')) * 100 + place,
  };
}

export const rentersInsuranceQuotes = {
  rentersInsuranceQuote: ({
    input,
  }: {
    input: { residencyId: string; address: InsuredAddress; policies: Policy[] };
  }) => ({
    __typename: 'RentersInsuranceQuotes',
    quotes: input.policies.map((policy, place) =>
      input.address.state === 'CA' && policy.coverageList.some(({ name }) => name === 'earthquake')
        ? problem('No new policies are sold in California for now.', 'MoratoriumProblem')
        : quote(input.address, place, policy),
    ),
  }),
};
