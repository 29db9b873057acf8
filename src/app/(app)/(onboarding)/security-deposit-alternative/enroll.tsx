export { SecurityDepositAlternativeEnrollRoute as default } from '@/features/onboarding/deposit-alternative/enroll-screen';
