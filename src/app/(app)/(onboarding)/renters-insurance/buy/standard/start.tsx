export { StartScreen as default } from '@/features/renters-insurance/purchase/wizard/start-screen';
