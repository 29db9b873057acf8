import { useCallback, useLayoutEffect, type ReactNode } from 'react';
import { useFocusEffect } from '@/shared/navigation/use-focus-effect';
import { EdgeToEdgeScrollView } from '../../coverage/controls/edge-to-edge-page';
import { useVisit } from '../../coverage/use-visit';
import { useBuyFlowStore } from '../buy-flow-store';
import { useEnterBuyFlow } from '../flow/use-enter-buy-flow';
import { useBlockBackWhileBusy } from '../flow/use-block-back-while-busy';
import type { BuyFlowStepName } from '../purchase-names';
import { usePurchasedPolicyStore } from '../purchased-policy-store';

/** Makes a screen a step: it is noted as the current one, and the purchase is saved there. */
export function useStep(stepName: BuyFlowStepName) {
  const setCurrentStepName = useBuyFlowStore((state) => state.setCurrentStepName);
  const enter = useCallback(() => setCurrentStepName(stepName), [setCurrentStepName, stepName]);
  useLayoutEffect(enter, [enter]);
  useFocusEffect(enter);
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
