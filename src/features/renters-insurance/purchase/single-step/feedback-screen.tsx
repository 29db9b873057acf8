import { PurchaseFeedback } from '../wizard/steps/feedback';

/** The choice between buying and proving would only offer another purchase. */
export const SingleStepFeedbackScreen = () => <PurchaseFeedback dismissRoute="/onboarding" />;
