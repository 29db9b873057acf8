/*
 * Prices renters insurance from a fixed tariff and writes the terms that go with it. Each policy
 * asked about is quoted on its own, in cents until the answer is written, and its key from
 * `writeInsured` is noted in `state.priced`. The terms are text built from what the caller sends;
 * nothing is looked up for them.
 */
import type { Coverage, InsuredAddress } from '../seed/renters-insurance-purchase.ts';
import { problem, type Context } from './context.ts';

type Policy = { coverageList: Coverage[]; effectiveDate: string; numberOfRoommates: number };

/** In cents a month. */
const prices: Record<string, number> = {
  earthquake: 350,
  pet_damage: 200,
  'water_backup default': 125,
  'water_backup max': 275,
  hurricane: 900,
};

/**
 * Contents cost a 25th of their amount, so 15000 gives 600 cents. Otherwise name and type together
 * are looked up first, then the name alone, which a disabled coverage is denied. What isn't listed
 * costs 0.
 */
const priceOf = ({ name, type, amount }: Coverage) =>
  name === 'contents'
    ? Number(amount) / 25
    : (prices[`${name} ${type}`] ?? prices[type === 'disabled' ? '' : name] ?? 0);

const money = (cents: number) => (cents / 100).toFixed(2);

/** All that a price depends on. Nothing is sold whose price nobody has asked for. */
export const writeInsured = (
  { address1, address2, city, state, postalCode }: InsuredAddress,
  { coverageList, effectiveDate, numberOfRoommates }: Policy,
) =>
  JSON.stringify([
    [address1, address2, city, state, postalCode],
    coverageList.map(({ name, amount, type }) => [name, amount, type]),
    effectiveDate,
    numberOfRoommates,
  ]);

/**
 * Whatever a price depends on changes its cents: each package, day, state and number of people has one of
 * its own.
 */
function quote({ state = '' }: InsuredAddress, place: number, policy: Policy) {
  const { coverageList, effectiveDate, numberOfRoommates } = policy;
  const dayOfMonth = Number(effectiveDate.slice(-2));
  // 600 for contents, 50 outside OR, 100 for one roommate and 14 for a date ending in 14 make 764:
  // 7.64 an installment, 84.04 for the year at once, 91.68 by the month and 42.28 down.
  const month =
    coverageList.reduce((sum, coverage) => sum + priceOf(coverage), 0) +
    (state === 'OR' ? 0 : 50) +
    100 * numberOfRoommates +
    dayOfMonth;
  const fee = 200;
  // The reference number is made of the date's digits and two more for the place in the request,
  // so places 0 to 99 fit.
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

type Terms = {
  state: string;
  paymentPlan: string;
  annualPremiumAmount: string;
  downPaymentAmount: string;
  hasInstallmentFee: boolean;
  installmentAmount: string;
};

/**
 * Blank lines part the headings and paragraphs of this Markdown text.
 */
const writeTerms = (terms: Terms) =>
  [
    '# Terms of your renters insurance',
    `This policy is sold in ${terms.state} by Corvanta Insurance Services, Inc.`,
    terms.paymentPlan === 'monthly'
      ? `You authorize us to charge ${terms.downPaymentAmount} today and your card each month after.`
      : `You authorize us to charge ${terms.annualPremiumAmount} today, and again each year.`,
    terms.hasInstallmentFee
      ? `Each monthly payment includes a fee of ${terms.installmentAmount}.`
      : 'There is no fee for your payments.',
    '# Cancelling',
    'You can cancel at any time. What you have paid for the time after that is returned to you, except for fees that are *fully earned*.',
    'The [full wording](https://example.com/wording) tells what is insured, and what is not.',
  ].join('\n\n');

export const rentersInsuranceQuotes = {
  rentersInsuranceQuote: (
    { input: { address, policies } }: { input: { address: InsuredAddress; policies: Policy[] } },
    { state }: Context,
  ) => ({
    __typename: 'RentersInsuranceQuotes',
    quotes: policies.map((policy, place) => {
      // A refused policy takes its place in the list as a problem and isn't noted as priced; the
      // others are still quoted.
      if (address.state === 'CA' && policy.coverageList.some(({ name }) => name === 'earthquake')) {
        return problem('No new policies are sold in California for now.', 'MoratoriumProblem');
      }
      state.priced[writeInsured(address, policy)] = true;
      return quote(address, place, policy);
    }),
  }),

  rentersInsuranceTermsAndConditions: (terms: Terms) => ({
    __typename: 'RentersInsuranceTermsAndConditions',
    id: `terms-${terms.state}`,
    text: writeTerms(terms),
  }),
};
