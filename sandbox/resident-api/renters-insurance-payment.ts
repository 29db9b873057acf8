import { randomInt } from 'node:crypto';
import { customer, emptyCard } from '../pages/card-checkout.ts';
import type { Coverage, InsuredAddress } from '../seed/renters-insurance-purchase.ts';
import { dateIn } from '../seed/residency.ts';
import { problem, type Context } from './context.ts';
import { writeInsured } from './renters-insurance-quotes.ts';

type OfResidency = { residencyId: string };
type Person = { firstName?: string; lastName?: string };
type BindInput = OfResidency & {
  policy: { effectiveDate: string; coverageList: Coverage[]; paymentPlan: string };
  property: { address: InsuredAddress };
  personalInfo: Person & { mailingAddress?: InsuredAddress; roommates?: Person[] };
  paymentInfo: {
    paymentProcessor: string;
    paymentMethod: string;
    paymentToken: string;
    paymentData: { creditCardInfo: { last4Digits: string } };
  };
};

const nameOf = ({ firstName, lastName }: Person) => `${firstName} ${lastName}`;

export const rentersInsurancePayment = {
  rentersInsuranceSettings: ({ residencyId }: OfResidency, { origin }: Context) => ({
    __typename: 'RentersInsuranceSettings',
    id: `insurance-settings-${residencyId}`,
    checkoutClientScriptUrl: `${origin}/checkout/client.js`,
    dozUsername: customer.custLoginId,
  }),

  /** Each call buys a policy, also the second one for the same card and home. */
  rentersInsuranceBind: ({ input }: { input: BindInput }, { state }: Context) => {
    const { policy, property, personalInfo, paymentInfo, residencyId } = input;
    const roommates = personalInfo.roommates ?? [];
    const { last4Digits } = paymentInfo.paymentData.creditCardInfo;
    const policies = state.insurances[residencyId]?.policies;
    if (!policies) return problem('There is no such lease.', 'DataValidationProblem');
    if (!personalInfo.firstName || !personalInfo.lastName || !personalInfo.mailingAddress) {
      return problem('A policy needs a name and an address.', 'DataValidationProblem');
    }
    const insured = writeInsured(property.address, {
      ...policy,
      numberOfRoommates: roommates.length,
    });
    if (!state.priced[insured]) {
      return problem('Nobody has asked what this policy costs.', 'DataValidationProblem');
    }
    const { paymentProcessor, paymentMethod, paymentToken } = paymentInfo;
    const wayToPay = [paymentProcessor, paymentMethod, paymentToken].join(' ');
    if (!/^CheckOut CreditDebit card-token/.test(wayToPay)) {
      return problem('Nobody knows this way to pay.', 'DataValidationProblem');
    }
    if (last4Digits === emptyCard) {
      return problem('Your bank has declined this card.', 'PaymentDeclinedProblem');
    }
    const number = `WRD-${randomInt(1000, 9999)}-${last4Digits}`;
    const { effectiveDate: startDate, coverageList } = policy;
    policies[number] = {
      id: number,
      source: 'Wardella',
      status: startDate > dateIn(0, new Date()) ? 'Future' : 'Active',
      number,
      provider: 'Wardella',
      startDate,
      endDate: `${Number(startDate.slice(0, 4)) + 1}${startDate.slice(4)}`,
      liabilityCoverageAmount: coverageList.find(({ name }) => name === 'liability')?.amount,
      nonComplianceReasons: [],
      tenantNames: [personalInfo, ...roommates].map(nameOf),
      uploadedOn: new Date().toISOString(),
    };
    return { __typename: 'RentersInsuranceBind', policyNumber: number };
  },
};
