export { EditPropertyInformation as default } from '@/features/renters-insurance/purchase/edit/edit-property-information';
