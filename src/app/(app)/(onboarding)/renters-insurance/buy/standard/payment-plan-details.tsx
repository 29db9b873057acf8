export { PaymentPlanDetailsRoute as default } from '@/features/renters-insurance/purchase/wizard/steps/payment-plan-details';
