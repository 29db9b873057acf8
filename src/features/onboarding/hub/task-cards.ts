import type { ComponentType } from 'react';
import { RbpStep } from '../benefits/rbp-step';
import { SecurityDepositStep } from '../charges/security-deposit-step';
import { DocumentsStep } from '../documents/documents-step';
import { LeaseAgreementStep } from '../lease/lease-agreement-step';
import type { LeaseDocument, OnboardingFlowStep } from '../move-in-tasks';
import { RentersInsuranceStep } from './renters-insurance-step';
import type { CardFailure } from './use-hub-notices';
import { UtilitySetupStep } from './utility-setup-step';

/** What the hub gives to the card of a task. */
export type TaskCardProps = {
  onboardingFlowStep: OnboardingFlowStep;
  /** All tasks of the home, in their order. */
  onboardingFlowSteps: readonly OnboardingFlowStep[];
  leaseDocument?: LeaseDocument;
  /** Asks the server for the tasks again. What is shown stays meanwhile. */
  reexecuteOnboardingFlowStepsQuery: () => Promise<unknown>;
  /** Covers the hub while something loads that leads away from it. */
  setPageLoading: (isLoading: boolean) => void;
  /** Shows or hides the task's banner at the top of the hub. */
  onError: (failure: CardFailure, hasFailed: boolean) => void;
  /** The resident has chosen their benefits: the lease may be ready now. */
  onSelectionsConfirmed: () => void;
};

/** The card of each task, by the server's name for it. */
const cards = {
  Documents: DocumentsStep,
  LeaseAgreement: LeaseAgreementStep,
  RentersInsurance: RentersInsuranceStep,
  ResidentBenefitPackage: RbpStep,
  SecurityDeposit: SecurityDepositStep,
  UtilitySetup: UtilitySetupStep,
};
export type TaskName = keyof typeof cards;

/** A task of another name has none. */
export const taskCards: { [name: string]: ComponentType<TaskCardProps> | undefined } = cards;
