import { PolicySource } from '../coverage/policy';

/** What decides where a resident stands with the insurance task. */
export type RoutingInputs = {
  hasPolicy: boolean;
  /** Proof of policies bought elsewhere is taken in the app. */
  tpiEnabled: boolean;
  /** From where the resident comes: "onboarding" for the move-in tasks. */
  ref: string;
  /** A policy can be bought in the app. */
  rentersInsuranceAllowed: boolean | null;
  uploadEnabled: boolean;
  policySource?: PolicySource;
  /** The latest policy has a number and a start. */
  policyValid: boolean;
};

export type Destination =
  | 'home'
  | 'purchase'
  | 'purchase confirmation'
  | 'scan result'
  | 'canopy-connect confirmation'
  | 'measure-one confirmation';

/** Where get-started sends a resident on to; null when they stay. The first rule that fits decides. */
export function chooseDestination({
  hasPolicy,
  tpiEnabled,
  ref,
  rentersInsuranceAllowed,
  uploadEnabled,
  policySource,
  policyValid,
}: RoutingInputs): Destination | null {
  const isFromTasks = ref === 'onboarding';
  if (isFromTasks && policySource === PolicySource.CANOPY_CONNECT) {
    return 'canopy-connect confirmation';
  }
  if (isFromTasks && policySource === PolicySource.MEASURE_ONE) return 'measure-one confirmation';
  if (rentersInsuranceAllowed === false && !(tpiEnabled && uploadEnabled)) return 'home';
  if (!hasPolicy || !isFromTasks) {
    return !tpiEnabled && rentersInsuranceAllowed ? 'purchase' : null;
  }
  if (rentersInsuranceAllowed && policyValid && policySource === PolicySource.WARDELLA) {
    return 'purchase confirmation';
  }
  if (tpiEnabled && uploadEnabled && policySource === PolicySource.SMART_SCAN) return 'scan result';
  return !tpiEnabled && policySource !== PolicySource.WARDELLA ? 'purchase' : null;
}
