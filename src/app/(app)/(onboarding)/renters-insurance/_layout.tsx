export { RentersInsuranceLayout as default } from '@/features/renters-insurance/entry/renters-insurance-layout';
