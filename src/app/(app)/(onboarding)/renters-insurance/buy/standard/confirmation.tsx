export { ConfirmationRoute as default } from '@/features/renters-insurance/purchase/wizard/steps/confirmation';
