import type { CoveragePolicy } from './renters-insurance.ts';

export type PartnersState = {
  /** The residents' accounts at their insurers, by the id of the connection that was made for them. */
  insurerAccounts: Record<string, InsurerAccount>;
};

export type InsurerAccount = {
  residencyId: string;
  source: CoveragePolicy['source'];
  /** On file since the connection was confirmed. */
  policyId?: string;
};

export const seedPartners = (): PartnersState => ({ insurerAccounts: {} });
