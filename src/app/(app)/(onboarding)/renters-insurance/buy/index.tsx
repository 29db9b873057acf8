export { BuyFlowEntryScreen as default } from '@/features/renters-insurance/purchase/opening/buy-flow-entry-screens';
