export { PurchaseErrorPage as ErrorBoundary } from '@/features/renters-insurance/purchase/single-step/purchase-error-page';
export { PurchaseScreen as default } from '@/features/renters-insurance/purchase/single-step/purchase-screen';
