export { PropertyInformationRoute as default } from '@/features/renters-insurance/purchase/wizard/steps/property-information';
