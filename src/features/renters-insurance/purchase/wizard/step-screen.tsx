import { useCallback, useLayoutEffect, type ReactNode } from 'react';
import { StyleSheet } from 'react-native-unistyles';
import { useFocusEffect } from '@/shared/navigation/use-focus-effect';
import { Page } from '@/shared/page/page';
import { useVisit } from '../../use-visit';
import { useBuyFlowStore } from '../buy-flow-store';
import { useEnterBuyFlow } from '../flow/use-enter-buy-flow';
import { useStayWhileBusy } from '../flow/use-stay-while-busy';
import type { BuyFlowStepName } from '../purchase-names';
import { usePurchasedPolicyStore } from '../purchased-policy-store';

/** What makes a screen a step: the purchase knows where it is, is saved, and can be taken up again there. */
export function useStep(stepName: BuyFlowStepName) {
  const setCurrentStepName = useBuyFlowStore((state) => state.setCurrentStepName);
  const enter = useCallback(() => setCurrentStepName(stepName), [setCurrentStepName, stepName]);
  useLayoutEffect(enter, [enter]);
  useFocusEffect(enter);
  const policy = usePurchasedPolicyStore((state) => state.policy);
  useVisit({ data: { policy_number: policy?.number } });
  useEnterBuyFlow(stepName);
  useStayWhileBusy();
}

type StepScreenProps = { currentStepName: BuyFlowStepName; children: ReactNode };

/** The frame of every screen of the wizard. */
export function StepScreen({ currentStepName, children }: StepScreenProps) {
  useStep(currentStepName);
  return <StepArea>{children}</StepArea>;
}

/** What scrolls between the header and the buttons. */
export const StepArea = ({ children }: { children: ReactNode }) => (
  <Page.ContextScrollView enabled style={styles.area} contentContainerStyle={styles.content}>
    {children}
  </Page.ContextScrollView>
);

// The page has no room at its edges: a step's header reaches from one to the other.
const styles = StyleSheet.create((theme) => ({
  area: {
    marginHorizontal: 0,
    marginTop: 0,
    marginBottom: 0,
    backgroundColor: theme.colors.containerLowest,
  },
  content: { flexGrow: 1, paddingHorizontal: 0, paddingTop: 0, paddingBottom: 0 },
}));
