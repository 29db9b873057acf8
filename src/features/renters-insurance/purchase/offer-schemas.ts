import { z } from 'zod';
import { Money } from '@/shared/money/money';

// What the server offers for a purchase. Fields that no schema names are dropped.

/** An amount as the API sends it, or one that the client has read already. */
export const MoneySchema = z
  .union([z.number(), z.string(), z.object({ value: z.number() })])
  .transform((amount, context) => {
    const money = Money.read(typeof amount === 'object' ? amount.value : amount);
    if (money) return money;
    context.addIssue({ code: 'custom', message: 'Not an amount' });
    return z.NEVER;
  });

/** An add-on that isn't included is "disabled"; "default" and "max" are the levels of one that has two. */
export const CoverageTypeSchema = z.enum(['default', 'disabled', 'max']);

export const CoverageSchema = z.object({
  amount: MoneySchema.nullish(),
  name: z.string(),
  type: CoverageTypeSchema.nullish(),
});
export type Coverage = z.output<typeof CoverageSchema>;

export const CoveragePackageSchema = z.object({
  allOtherPerils: MoneySchema,
  badge: z.string(),
  coverageList: z.array(CoverageSchema),
  id: z.string(),
  /** A part of the personal property's amount. */
  lossOfUse: z.number(),
  name: z.string(),
  theft: MoneySchema,
  windOrHail: MoneySchema,
});
export type CoveragePackage = z.output<typeof CoveragePackageSchema>;

/** What can be bought for homes in one state. The dates are calendar days. */
export const ProductInfoSchema = z.object({
  coveragePackages: z.array(CoveragePackageSchema),
  earliestStartDate: z.string(),
  latestStartDate: z.string(),
  /** How many a policy may name beside the policyholder. */
  roommatesCountMax: z.number(),
});
export type ProductInfo = z.output<typeof ProductInfoSchema>;

/** The price of one package. */
export const QuoteSchema = z.object({
  annualPremiumAmount: MoneySchema,
  coverageList: z.array(CoverageSchema),
  downpaymentAmount: MoneySchema,
  installmentAmount: MoneySchema,
  installmentFee: MoneySchema,
  monthlyPremiumAmount: MoneySchema,
  policyFee: MoneySchema,
  referenceNumber: z.number(),
});
export type Quote = z.output<typeof QuoteSchema>;

/** What the server says about an address. */
export const ScrubAddressSchema = z.object({
  valid: z.boolean(),
  address: z.object({
    address1: z.string(),
    address2: z.string(),
    city: z.string(),
    state: z.string(),
    postalCode: z.string(),
  }),
  extendedStatuses: z.array(z.object({ code: z.string(), description: z.string() })),
});
export type ScrubAddress = z.output<typeof ScrubAddressSchema>;
