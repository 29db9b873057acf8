/** Over the move-in's screens, at the bottom of a phone. */
export const ONBOARDING_SNACKBAR_HOST = 'onboarding-snackbar';
