import { usePathname } from 'expo-router';
import { BuyFlowStepName } from '../purchase-names';

/**
 * The steps before the policy is bought, in their order: "Next" leads to the next line, "Back" to the one
 * before. `progress` says which of the four parts a step belongs to, `texts` where its words stand.
 */
export const steps = {
  'property-information': { progress: 0, texts: 'propertyInformation' },
  'policyholder-details': { progress: 1, texts: 'policyholderDetails' },
  'additional-occupants-covered': { progress: 2, texts: 'additionalOccupantsCovered' },
  'coverage-details': { progress: 2, texts: 'coverageDetails' },
  'coverage-date': { progress: 2, texts: 'coverageDate' },
  'payment-plan-details': { progress: 3, texts: 'paymentPlanDetails' },
  'payment-information': { progress: 3, texts: 'paymentInformation' },
} as const satisfies Partial<Record<BuyFlowStepName, object>>;

export type WizardStepName = keyof typeof steps;

export const stepNames = Object.keys(steps) as WizardStepName[];

export const routeOf = <Name extends BuyFlowStepName>(stepName: Name) =>
  `/renters-insurance/buy/standard/${stepName}` as const;

export const singleStepRoute = <Name extends string>(name: Name) =>
  `/renters-insurance/buy/single-step/${name}` as const;

/** The step that the address names, also where one of its dialogs is open; none on other pages. */
export function useOpenStep() {
  const path = usePathname();
  return Object.values(BuyFlowStepName).find((name) => path.includes(`/${name}`));
}

/** The steps up to the one that was saved last; all of them when the saved one comes after these. */
export function stepsUpTo(saved: string): WizardStepName[] {
  const place = stepNames.indexOf(saved as WizardStepName);
  return place < 0 ? stepNames : stepNames.slice(0, place + 1);
}
