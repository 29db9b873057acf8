export { BuyFlowEntryScreen as default } from '@/features/renters-insurance/purchase/flow/buy-flow-entry-screens';
