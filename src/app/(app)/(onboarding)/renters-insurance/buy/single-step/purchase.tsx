export { PurchaseErrorPage as ErrorBoundary } from '@/features/renters-insurance/purchase/single-step/purchase-error-page';
export { PurchaseRoute as default } from '@/features/renters-insurance/purchase/single-step/purchase-screen';
