export { EditSingleStepBillingInformation as default } from '@/features/renters-insurance/purchase/single-step/edit-billing-information';
