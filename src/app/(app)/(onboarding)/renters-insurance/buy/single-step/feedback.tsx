export { SingleStepFeedbackScreen as default } from '@/features/renters-insurance/purchase/single-step/feedback-screen';
