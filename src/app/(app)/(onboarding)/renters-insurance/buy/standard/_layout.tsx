export { StandardLayout as default } from '@/features/renters-insurance/purchase/wizard/standard-layout';
