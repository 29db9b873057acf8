/*
 * Asks for feedback on a purchase and attaches the policyholder and policy number to what is sent.
 * With a bought policy in the store, the route registers the feedback step and passes an exit
 * route; without one it renders the bare form component, which then falls through to
 * NothingBought.
 */
import { useLocalSearchParams, type Href } from 'expo-router';
import { FeedbackScreen } from '../../../coverage/feedback/feedback-screen';
import { useBuyFlowValue } from '../../flow/buy-flow-form';
import { writeName } from '../../people/write-name';
import { usePurchasedPolicyStore } from '../../purchased-policy-store';
import { useStep } from '../step-screen';
import { useExitRoute } from '../use-exit-route';
import { NothingBought } from './confirmation';

export function FeedbackRoute() {
  // Selecting a boolean rather than the policy means a re-render only when a policy appears or
  // goes.
  const hasPolicy = usePurchasedPolicyStore((state) => state.policy !== null);
  return hasPolicy ? <WizardFeedback /> : <PurchaseFeedback />;
}

function WizardFeedback() {
  useStep('feedback');
  return <PurchaseFeedback dismissRoute={useExitRoute()} />;
}

export function PurchaseFeedback({ dismissRoute }: { dismissRoute?: Href }) {
  const policyNumber = usePurchasedPolicyStore((state) => state.policy?.number);
  const policyholder = useBuyFlowValue('policyholder');
  const { ref = '' } = useLocalSearchParams<{ ref?: string }>();
  // This return has to stay below the hooks, which React needs to run in the same order on each
  // render.
  if (policyNumber === undefined) return <NothingBought />;
  return (
    <FeedbackScreen
      context="purchase"
      dismissRoute={dismissRoute}
      eventName="renters_insurance_buy_flow_feedback"
      additionalEventData={{
        email: policyholder.emailAddress,
        name: writeName(policyholder),
        policy_number: policyNumber,
        ref,
      }}
    />
  );
}
