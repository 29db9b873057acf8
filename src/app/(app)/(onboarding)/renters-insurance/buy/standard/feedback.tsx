export { FeedbackRoute as default } from '@/features/renters-insurance/purchase/wizard/steps/feedback';
