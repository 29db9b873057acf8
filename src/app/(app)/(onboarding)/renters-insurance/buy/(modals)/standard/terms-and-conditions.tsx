export { TermsAndConditionsRoute as default } from '@/features/renters-insurance/purchase/edit/terms-and-conditions';
