import { seedAccount, type AccountState } from './account.ts';
import { seedDocuments, type DocumentsState } from './documents.ts';
import { seedFiles, type FilesState } from './files.ts';
import { seedInstalments, type InstalmentsState } from './instalments.ts';
import { seedMaintenance, type MaintenanceState } from './maintenance.ts';
import { seedMaintenanceIntake, type MaintenanceIntakeState } from './maintenance-intake.ts';
import { seedMessages, type MessagesState } from './messages.ts';
import { seedMoveInCharges, type MoveInChargesState } from './move-in-charges.ts';
import { seedMoveOut, type MoveOutState } from './move-out.ts';
import { seedOnboarding, type OnboardingState } from './onboarding.ts';
import { seedPayments, type PaymentsState } from './payments.ts';
import { seedInsurance, type InsuranceState } from './renters-insurance.ts';
import { seedPartners, type PartnersState } from './renters-insurance-partners.ts';
import { seedPurchase, type PurchaseState } from './renters-insurance-purchase.ts';
import type { ResidentName } from './resident-names.ts';
import { seedResidency, type ResidencyState } from './residency.ts';
import { seedSession, type SessionState } from './session.ts';
import { seedUtilities, type UtilitiesState } from './utilities.ts';

/** All that the servers know of one resident. Records are held by id, never in lists. */
export type ResidentState = SessionState &
  ResidencyState &
  AccountState &
  OnboardingState &
  MoveInChargesState &
  UtilitiesState &
  InsuranceState &
  PurchaseState &
  PaymentsState &
  InstalmentsState &
  MoveOutState &
  MaintenanceState &
  MaintenanceIntakeState &
  DocumentsState &
  PartnersState &
  MessagesState &
  FilesState;

/** What the servers know of a resident before anything is changed. */
export const seedResident = (name: ResidentName, now: Date): ResidentState => ({
  ...seedSession(name),
  ...seedResidency(name, now),
  ...seedAccount(name),
  ...seedOnboarding(name),
  ...seedMoveInCharges(name, now),
  ...seedUtilities(name),
  ...seedInsurance(name, now),
  ...seedPurchase(),
  ...seedPayments(name, now),
  ...seedInstalments(name),
  ...seedMoveOut(name),
  ...seedMaintenance(name, now),
  ...seedMaintenanceIntake(name),
  ...seedDocuments(name, now),
  ...seedPartners(),
  ...seedMessages(name, now),
  ...seedFiles(),
});
