import { useLocalSearchParams } from 'expo-router';
import { DismissTo } from '@/shared/navigation/dismiss-to';
import { FeedbackScreen } from '../../coverage/feedback/feedback-screen';
import { useSingleStepBuyFlowRoute } from '../../coverage/use-single-step-buy-flow-route';
import { useProofExit } from '../use-proof-exit';

/** How an upload went. Without one there is nothing to rate. */
export function UploadFeedbackScreen() {
  const exit = useSingleStepBuyFlowRoute();
  const dismissRoute = useProofExit('/renters-insurance/get-started');
  const { coveragePolicyId, feedbackRef = '' } = useLocalSearchParams<{
    coveragePolicyId?: string;
    feedbackRef?: string;
  }>();
  if (!coveragePolicyId) return <DismissTo href={exit} />;
  return (
    <FeedbackScreen
      context="upload"
      eventName="renters_insurance_upload_feedback"
      dismissRoute={dismissRoute}
      additionalEventData={{ coverage_policy_id: coveragePolicyId, feedback_ref: feedbackRef }}
    />
  );
}
