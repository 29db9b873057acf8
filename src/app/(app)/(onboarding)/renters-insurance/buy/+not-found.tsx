export { UnknownBuyFlowScreen as default } from '@/features/renters-insurance/purchase/flow/buy-flow-entry-screens';
