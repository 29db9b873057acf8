import { useLocalSearchParams } from 'expo-router';
import { useWatch } from 'react-hook-form';
import { FeedbackScreen } from '../../../feedback/feedback-screen';
import { useBuyFlowForm } from '../../flow/buy-flow-form';
import { usePurchasedPolicyStore } from '../../purchased-policy-store';
import { useStep } from '../step-screen';
import { useWayOut } from '../use-way-out';
import { useBeginWithoutPolicy } from './confirmation';

export function FeedbackStep() {
  const policyNumber = usePurchasedPolicyStore((state) => state.policy?.number);
  useBeginWithoutPolicy(policyNumber !== undefined);
  return policyNumber !== undefined && <Feedback policyNumber={policyNumber} />;
}

function Feedback({ policyNumber }: { policyNumber: string }) {
  useStep('feedback');
  const { control } = useBuyFlowForm();
  const { firstName, lastName, emailAddress } = useWatch({ control, name: 'policyholder' });
  const { ref = '' } = useLocalSearchParams<{ ref?: string }>();
  return (
    <FeedbackScreen
      context="purchase"
      dismissRoute={useWayOut()}
      eventName="renters_insurance_buy_flow_feedback"
      additionalEventData={{
        email: emailAddress,
        name: `${firstName} ${lastName}`,
        policy_number: policyNumber,
        ref,
      }}
    />
  );
}
