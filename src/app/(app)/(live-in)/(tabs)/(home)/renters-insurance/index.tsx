export { LiveInInsuranceEntry as default } from '@/features/renters-insurance/live-in/insurance-entry';
