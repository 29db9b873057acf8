export { EditInsuredDetails as default } from '@/features/renters-insurance/purchase/single-step/edit-insured-details';
