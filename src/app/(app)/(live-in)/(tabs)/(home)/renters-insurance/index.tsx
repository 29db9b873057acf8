export { LiveInInsuranceEntry as default } from '@/features/renters-insurance/entry/live-in/insurance-entry';
