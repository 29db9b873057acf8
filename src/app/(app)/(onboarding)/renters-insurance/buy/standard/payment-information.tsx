export { PaymentInformationRoute as default } from '@/features/renters-insurance/purchase/wizard/steps/payment-information';
