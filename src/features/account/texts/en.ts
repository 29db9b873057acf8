export const en = {
  missingKeycloakAccountPage:
    'Failed to fetch email and security settings, please try again later.',
  wallet: 'Wallet',
} as const;
