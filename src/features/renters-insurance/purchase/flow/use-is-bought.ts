import { isFinished } from '../purchase-names';
import { usePurchasedPolicyStore } from '../purchased-policy-store';
import { useOpenStep } from './steps';

export function useIsBought() {
  const policy = usePurchasedPolicyStore((state) => state.policy);
  // After a reload the store is empty, and the address tells it until the policy is found on file.
  return isFinished(useOpenStep()) || policy !== null;
}
