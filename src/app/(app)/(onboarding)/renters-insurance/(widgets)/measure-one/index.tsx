export { MeasureOneRoute as default } from '@/features/renters-insurance/proof/partners/measure-one-screens';
