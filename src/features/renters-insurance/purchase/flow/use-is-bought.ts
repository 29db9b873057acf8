import { usePathname } from 'expo-router';
import { useBuyFlowStore } from '../buy-flow-store';
import { isFinished } from '../purchase-names';
import { usePurchasedPolicyStore } from '../purchased-policy-store';

export function useIsBought() {
  const stepName = useBuyFlowStore((state) => state.currentStepName);
  const policy = usePurchasedPolicyStore((state) => state.policy);
  // After a reload the store is empty, and the path tells it until the policy is found on file.
  const lastPart = usePathname().split('/').at(-1) ?? '';
  return policy !== null || isFinished(stepName) || isFinished(lastPart);
}
