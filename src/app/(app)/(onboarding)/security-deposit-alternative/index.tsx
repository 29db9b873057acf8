export { SecurityDepositAlternativeIntroRoute as default } from '@/features/onboarding/deposit-alternative/intro-screen';
