export { CanopyConnectRoute as default } from '@/features/renters-insurance/proof/partners/canopy-connect-screens';
