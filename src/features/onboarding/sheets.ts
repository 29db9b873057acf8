/*
 * Ties the id of the hub's settings sheet to its component, and the id's type to the callbacks
 * that an opener may pass.
 */
import { sheetId, type Sheets } from 'design-system';
import { OnboardingHubSettingsSheet } from './hub/onboarding-hub-settings-sheet';

type SettingsPayload = {
  onTermsOfService?: () => void;
  onPrivacyNotice?: () => void;
  onLogout?: () => void;
};

export const OnboardingHubSettingsSheetName = sheetId<SettingsPayload>('onboarding-hub-settings');

export const onboardingSheets: Sheets = {
  [OnboardingHubSettingsSheetName]: () => OnboardingHubSettingsSheet,
};
