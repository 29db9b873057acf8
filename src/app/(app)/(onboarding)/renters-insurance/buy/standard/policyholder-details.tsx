export { PolicyHolderDetailsRoute as default } from '@/features/renters-insurance/purchase/wizard/steps/policyholder-details';
