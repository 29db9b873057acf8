export { MeasureOneRoute as default } from '@/features/renters-insurance/proof/partners/partner-routes';
