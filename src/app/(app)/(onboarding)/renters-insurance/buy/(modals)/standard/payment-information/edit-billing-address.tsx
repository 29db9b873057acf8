export { EditBillingInformation as default } from '@/features/renters-insurance/purchase/edit/edit-billing-information';
