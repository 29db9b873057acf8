export { EditAdditionalResidents as default } from '@/features/renters-insurance/purchase/single-step/edit-additional-residents';
