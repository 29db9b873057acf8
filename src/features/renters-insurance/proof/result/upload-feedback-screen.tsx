import { useLocalSearchParams, useRouter } from 'expo-router';
import { useCallback } from 'react';
import { useFocusEffect } from '@/shared/navigation/use-focus-effect';
import { FeedbackScreen } from '../../feedback/feedback-screen';
import { useSingleStepBuyFlowRoute } from '../../purchase/use-single-step-buy-flow-route';

/** How an upload went. Without one there is nothing to rate. */
export function UploadFeedbackScreen() {
  const { coveragePolicyId, feedbackRef = '' } = useLocalSearchParams<{
    coveragePolicyId?: string;
    feedbackRef?: string;
  }>();
  if (!coveragePolicyId) return <Leave />;
  return (
    <FeedbackScreen
      context="upload"
      eventName="renters_insurance_upload_feedback"
      additionalEventData={{ coverage_policy_id: coveragePolicyId, feedback_ref: feedbackRef }}
    />
  );
}

function Leave() {
  const router = useRouter();
  const exit = useSingleStepBuyFlowRoute();
  useFocusEffect(useCallback(() => router.dismissTo(exit), [router, exit]));
  return null;
}
