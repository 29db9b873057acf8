import { useLocalSearchParams } from 'expo-router';
import { DismissTo } from '@/shared/navigation/dismiss-to';
import { FeedbackScreen } from '../../coverage/feedback/feedback-screen';
import { useProofExit } from '../use-proof-exit';

/** How an upload went. Without one there is nothing to rate. */
export function UploadFeedbackScreen() {
  const exit = useProofExit();
  const { coveragePolicyId, feedbackRef = '' } = useLocalSearchParams<{
    coveragePolicyId?: string;
    feedbackRef?: string;
  }>();
  if (!coveragePolicyId) return <DismissTo href={exit} />;
  return (
    <FeedbackScreen
      context="upload"
      eventName="renters_insurance_upload_feedback"
      dismissRoute={exit}
      additionalEventData={{ coverage_policy_id: coveragePolicyId, feedback_ref: feedbackRef }}
    />
  );
}
