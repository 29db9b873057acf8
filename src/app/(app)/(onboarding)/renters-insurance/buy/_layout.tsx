export { BuyFlowLayout as default } from '@/features/renters-insurance/purchase/flow/buy-flow-layout';
