export { InsuranceHomeScreen as default } from '@/features/renters-insurance/entry/live-in/insurance-home-screen';
