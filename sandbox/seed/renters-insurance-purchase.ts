import type { Address } from './homes.ts';

export type PurchaseState = {
  /** What was last saved of a purchase, by the residency's id. */
  buyFlows: Record<string, SavedBuyFlow>;
  /** What a price was asked for, as `writeInsured` writes it. */
  priced: Record<string, true>;
};

export type SavedBuyFlow = {
  policy: { effectiveDate: string; coverageList: Coverage[]; paymentPlan: string };
  policyholder: {
    firstName?: string;
    lastName?: string;
    phoneNumber?: string;
    emailAddress?: string;
    roommates?: Roommate[];
    billingAddress?: InsuredAddress | null;
    rentersInsuranceId?: string;
  };
  property: { address?: InsuredAddress };
  schemaName: string;
  stepName: string;
};

/** Amounts are text, as the API sends them. */
export type Coverage = { name: string; amount?: string; type?: 'default' | 'disabled' | 'max' };

export type InsuredAddress = Omit<Address, 'country'> & { verified: boolean };

type Roommate = {
  firstName: string;
  lastName: string;
  includedInPolicy?: boolean;
  rentersInsuranceId: string;
  tenantId?: string | null;
};

export const seedPurchase = (): PurchaseState => ({ buyFlows: {}, priced: {} });
