export { AddNewResidentForm as default } from '@/features/renters-insurance/purchase/edit/add-new-resident-form';
