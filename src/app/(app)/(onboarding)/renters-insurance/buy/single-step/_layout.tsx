export { SingleStepLayout as default } from '@/features/renters-insurance/purchase/single-step/single-step-layout';
