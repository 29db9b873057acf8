export { BuyFlowLayout as default } from '@/features/renters-insurance/purchase/opening/buy-flow-layout';
