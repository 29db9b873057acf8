export { InsuranceHomeScreen as default } from '@/features/renters-insurance/live-in/insurance-home-screen';
