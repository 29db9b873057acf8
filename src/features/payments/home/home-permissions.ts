import type { FeatureFlag } from '@/shared/residency/feature-flags';

export const homeFlags = [
  'flexible_rent',
  'manage_payments_when_payments_disabled',
  'payment_history',
  'pending_payments_warning',
  'wallet',
] as const satisfies FeatureFlag[];

export type HomePermissions = {
  /** The lender's offer may show. */
  allowsBestegg: boolean;
  allowsPaymentHistory: boolean;
  allowsPendingPaymentsWarning: boolean;
  allowsWallet: boolean;
  /** Scheduled payments show although nothing can be paid online. */
  allowsScheduledPayments: boolean;
};

/** What the page offers. Flags are null when the server couldn't say them. */
export const getHomePermissions = (
  flags: Record<(typeof homeFlags)[number], boolean> | null,
  paymentsEnabled: boolean,
): HomePermissions => ({
  allowsBestegg: paymentsEnabled && (flags?.flexible_rent ?? false),
  allowsPaymentHistory: flags?.payment_history ?? false,
  // A warning too many costs less than a second payment.
  allowsPendingPaymentsWarning: flags?.pending_payments_warning ?? true,
  allowsWallet: paymentsEnabled && (flags?.wallet ?? false),
  allowsScheduledPayments: flags?.manage_payments_when_payments_disabled ?? false,
});
