export { PartnersLayout as default } from '@/features/renters-insurance/proof/partners/partners-layout';
