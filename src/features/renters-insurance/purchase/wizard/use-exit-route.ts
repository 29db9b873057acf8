import { useFeatures } from '@/shared/residency/use-features';
import { useOpenStep } from '../flow/steps';
import { isFinished } from '../purchase-names';

/**
 * Where closing the purchase leads: to get-started, or to the move-in tasks when the policy is bought or
 * get-started would only lead back here.
 */
export function useExitRoute() {
  const stepName = useOpenStep();
  const hasChoice = useFeatures(['renters_insurance_tpi']).data?.renters_insurance_tpi !== false;
  return isFinished(stepName) || !hasChoice ? '/onboarding' : '/renters-insurance/get-started';
}
