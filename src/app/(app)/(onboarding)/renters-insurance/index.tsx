export { InsuranceEntryScreen as default } from '@/features/renters-insurance/entry/insurance-entry-screen';
