export { GetStartedScreen as default } from '@/features/renters-insurance/entry/get-started-screen';
