export { SingleStepConfirmationScreen as default } from '@/features/renters-insurance/purchase/single-step/confirmation-screen';
