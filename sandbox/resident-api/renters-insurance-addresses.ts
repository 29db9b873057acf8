import type { InsuredAddress } from '../seed/renters-insurance-purchase.ts';
import { problem } from './context.ts';

type Finding = {
  /** What the post has in place of what was entered. */
  found?: Partial<InsuredAddress>;
  /** Why the address isn't valid. */
  reasons?: string[];
};

/** Streets about which there is something to say. Every other one is confirmed. */
const findings: Record<string, Finding | 'problem'> = {
  '611 SW Salmon Street': { found: { postalCode: '97205' } },
  '2418 Alder': { found: { address1: '2418 NE Alder Street', postalCode: '97212' }, reasons: [] },
  '9999 NE Alder Street': {
    reasons: ['The house number is not on this street', 'The unit is missing or wrong'],
  },
  'Alder Court': { reasons: [] },
  '1 Outage Lane': 'problem',
};

const postal = (street = '') => street.replace(/Street$/, 'St');

export const rentersInsuranceAddresses = {
  rentersInsuranceScrubAddress: ({ input }: { input: { address: InsuredAddress } }) => {
    const { verified: _verified, ...entered } = input.address;
    const finding = findings[entered.address1] ?? {};
    if (finding === 'problem') {
      return problem('The address service is out of order.', 'DataValidationProblem');
    }
    const { found, reasons } = finding;
    const address = { ...entered, address2: entered.address2 ?? '', ...found };
    return {
      __typename: 'RentersInsuranceScrubAddressResponse',
      valid: !reasons,
      address: reasons ? address : { ...address, address1: postal(address.address1) },
      extendedStatuses: [reasons ? 'Not found' : 'Found', ...(reasons ?? [])].map(
        (description, place) => ({ code: `A${place}`, description }),
      ),
    };
  },
};
