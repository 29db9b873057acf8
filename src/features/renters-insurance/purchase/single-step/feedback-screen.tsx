import { PurchaseFeedback } from '../wizard/steps/feedback';

/** Leads to the tasks, because get-started would offer another purchase. */
export const SingleStepFeedbackScreen = () => <PurchaseFeedback dismissRoute="/onboarding" />;
