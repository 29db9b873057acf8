export { OnboardingLayout as default } from '@/features/shell/group-layouts';

export const unstable_settings = { anchor: 'onboarding/index' };
