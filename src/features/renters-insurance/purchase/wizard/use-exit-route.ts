import { useFeatures } from '@/shared/residency/use-features';
import { useBuyFlowStore } from '../buy-flow-store';
import { isFinished } from '../purchase-names';

const flags = ['renters_insurance_tpi'] as const;

/**
 * Where a resident is who leaves the purchase: at the choice between buying and proving or, with a policy
 * or without that choice, at the move-in tasks. The choice would only offer another purchase.
 */
export function useExitRoute() {
  const stepName = useBuyFlowStore((state) => state.currentStepName);
  const hasChoice = useFeatures(flags).data?.renters_insurance_tpi !== false;
  return isFinished(stepName) || !hasChoice ? '/onboarding' : '/renters-insurance/get-started';
}
