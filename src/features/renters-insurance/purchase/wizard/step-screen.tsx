import type { ReactNode } from 'react';
import { EdgeToEdgeScrollView } from '../../coverage/controls/edge-to-edge-page';
import { useVisit } from '../../coverage/use-visit';
import { useEnterBuyFlow } from './use-enter-buy-flow';
import { useBlockBackWhileBusy } from '../flow/use-block-back-while-busy';
import type { BuyFlowStepName } from '../purchase-names';
import { usePurchasedPolicyStore } from '../purchased-policy-store';

/** Makes a screen a step: the purchase is saved there. */
export function useStep(stepName: BuyFlowStepName) {
  const policy = usePurchasedPolicyStore((state) => state.policy);
  useVisit({ data: { policy_number: policy?.number } });
  useEnterBuyFlow(stepName);
  useBlockBackWhileBusy();
}

type StepScreenProps = { currentStepName: BuyFlowStepName; children: ReactNode };

/** The frame of every screen of the wizard. */
export function StepScreen({ currentStepName, children }: StepScreenProps) {
  useStep(currentStepName);
  return <EdgeToEdgeScrollView enabled>{children}</EdgeToEdgeScrollView>;
}
