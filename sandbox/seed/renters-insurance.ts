import type { ResidentName } from './resident-names.ts';
import { homes, type Home } from './homes.ts';
import { people, type User } from './session.ts';

export type InsuranceState = {
  /** What is known of each home's insurance, by its residency's id. */
  insurances: Record<string, HomeInsurance>;
};

export type HomeInsurance = {
  lease: LeaseInsurance;
  /** The others on the lease, and whether they have cover of their own. */
  coResidents: Record<string, { isCovered: boolean }>;
  /** On file, by id. They say whether the resident has cover. */
  policies: Record<string, CoveragePolicy>;
};

/** Amounts are text, as the API sends them. */
type LeaseInsurance = {
  insuranceRequired: boolean;
  requireProof: boolean;
  requiredCoverageAmount?: string;
  /** A policy can be bought in the app. */
  rentersInsuranceAllowed: boolean;
  /** The lease includes insurance. */
  leaseEnabledInsuranceAllowed: boolean;
  lliFee?: string;
  adminFee?: string;
  tidewatchEnabled: boolean;
  tidewatchAutomationEnabled: boolean;
};

export type CoveragePolicy = {
  id: string;
  source: 'CanopyConnect' | 'LeaseEnabled' | 'MeasureOne' | 'SmartScan' | 'Wardella';
  status:
    | 'Active'
    | 'Cancelled'
    | 'Expired'
    | 'Future'
    | 'Invalid'
    | 'Processing'
    | 'Timeout'
    | 'UnderReview'
    | 'Unreadable';
  number?: string;
  provider?: string;
  startDate?: string;
  endDate?: string;
  liabilityCoverageAmount?: string;
  nonComplianceReasons: string[];
  tenantNames: string[];
  file?: { id: string; mimeType: string; name: string; size: number };
  uploadedOn?: string;
  /** The tenant's id; the resident's own when left out. */
  submittedBy?: string;
};

const leases: Record<string, Partial<LeaseInsurance>> = {
  // Proof comes through the insurer's account.
  'every-kind-next': { rentersInsuranceAllowed: false },
};

const coResidents: Record<string, string[]> = { 'moving-in': ['Tomás Rivera'] };

/** Homes for which a policy has been bought in the app. */
const insured = ['moving-done', 'living-in'];

export const fullName = ({ firstName, lastName }: User) => `${firstName} ${lastName}`;

export const seedInsurance = (name: ResidentName, now: Date): InsuranceState => ({
  insurances: Object.fromEntries(
    homes(name).map((home) => [
      `residency-${home.id}`,
      insurance(home, insured.includes(home.id) ? [boughtPolicy(home, people[name], now)] : []),
    ]),
  ),
});

function boughtPolicy({ id }: Home, resident: User, now: Date): CoveragePolicy {
  const startDate = now.toISOString().slice(0, 10);
  return {
    id: `policy-${id}`,
    source: 'Wardella',
    status: 'Active',
    number: 'WRD-2048-7713',
    provider: 'Wardella',
    startDate,
    endDate: `${now.getFullYear() + 1}${startDate.slice(4)}`,
    liabilityCoverageAmount: '100000.00',
    nonComplianceReasons: [],
    tenantNames: [fullName(resident)],
    uploadedOn: now.toISOString(),
  };
}

const insurance = ({ id }: Home, policies: CoveragePolicy[]): HomeInsurance => ({
  lease: {
    insuranceRequired: true,
    requireProof: true,
    requiredCoverageAmount: '100000.00',
    rentersInsuranceAllowed: true,
    leaseEnabledInsuranceAllowed: false,
    lliFee: '14.50',
    adminFee: '25.00',
    tidewatchEnabled: true,
    tidewatchAutomationEnabled: true,
    ...leases[id],
  },
  coResidents: Object.fromEntries(
    (coResidents[id] ?? []).map((name) => [name, { isCovered: false }]),
  ),
  policies: Object.fromEntries(policies.map((policy) => [policy.id, policy])),
});
