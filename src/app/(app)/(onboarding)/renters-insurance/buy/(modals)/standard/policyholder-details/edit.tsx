export { EditPolicyholder as default } from '@/features/renters-insurance/purchase/edit/edit-policyholder';
