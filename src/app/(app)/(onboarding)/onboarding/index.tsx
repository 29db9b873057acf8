export { Onboarding as default } from '@/features/onboarding/router/onboarding-screen';
