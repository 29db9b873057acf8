export { OnboardingLayout as default } from '@/features/shell/group-layouts';

export const unstable_settings = { initialRouteName: 'onboarding/index' };
