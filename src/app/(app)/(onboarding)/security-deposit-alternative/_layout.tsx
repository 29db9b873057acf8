export { NewFlowLayout as default } from '@/features/onboarding/deposit-alternative/new-flow-layout';

export const unstable_settings = { anchor: 'index' };
