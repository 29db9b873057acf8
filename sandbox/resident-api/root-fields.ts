import { account } from './account.ts';
import type { Context } from './context.ts';
import { documents } from './documents.ts';
import { eventStream } from './event-stream.ts';
import { files } from './files.ts';
import { instalments } from './instalments.ts';
import { maintenance } from './maintenance.ts';
import { maintenanceIntake } from './maintenance-intake.ts';
import { moveInCharges } from './move-in-charges.ts';
import { messages } from './messages.ts';
import { moveOut } from './move-out.ts';
import { onboarding } from './onboarding.ts';
import { paymentHistory } from './payment-history.ts';
import { payments } from './payments.ts';
import { rentersInsurance } from './renters-insurance.ts';
import { rentersInsurancePartners } from './renters-insurance-partners.ts';
import { rentersInsurancePayment } from './renters-insurance-payment.ts';
import { rentersInsuranceProof } from './renters-insurance-proof.ts';
import { rentersInsuranceAddresses } from './renters-insurance-addresses.ts';
import { rentersInsurancePurchase } from './renters-insurance-purchase.ts';
import { rentersInsuranceQuotes } from './renters-insurance-quotes.ts';
import { residency } from './residency.ts';
import { session } from './session.ts';
import { utilities } from './utilities.ts';
import { wallet } from './wallet.ts';

/** The answers of each feature to the root fields of its schema, changes included. */
export const rootFields: Record<string, (args: never, context: Context) => unknown> = {
  ...session,
  ...residency,
  ...account,
  ...onboarding,
  ...moveInCharges,
  ...utilities,
  ...rentersInsurance,
  ...rentersInsuranceProof,
  ...rentersInsurancePartners,
  ...rentersInsuranceAddresses,
  ...rentersInsurancePurchase,
  ...rentersInsurancePayment,
  ...rentersInsuranceQuotes,
  ...payments,
  ...instalments,
  ...paymentHistory,
  ...wallet,
  ...maintenance,
  ...maintenanceIntake,
  ...documents,
  ...messages,
  ...moveOut,
  ...files,
  ...eventStream,
};
