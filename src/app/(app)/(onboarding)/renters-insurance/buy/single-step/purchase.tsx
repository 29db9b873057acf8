export { PurchaseScreen as default } from '@/features/renters-insurance/purchase/single-step/purchase-screen';
