import { Constants } from '@/shared/configuration/constants';
import type { UpdateManifest } from '@/shared/platform/over-the-air-updates-service';

const settingsOf = (manifest?: UpdateManifest) => manifest?.extra?.expoClient?.extra?.corvanta;

export const getAvailableVersion = (manifest?: UpdateManifest): string | undefined =>
  settingsOf(manifest)?.fullConfigVersion;

export const isForcedOTA = (manifest?: UpdateManifest): boolean =>
  (settingsOf(manifest)?.forcedOTAIndex ?? 0) > Constants.FORCE_UPDATE_INDEX;

/**
 * The third part of the version may not go back, and the fourth has to rise. A version that lacks a part is
 * never above: its part is `NaN`.
 */
export function isUpdateAboveCurrentVersion(manifest?: UpdateManifest): boolean {
  const [, , third, fourth] = numbersOf(getAvailableVersion(manifest));
  const [, , currentThird, currentFourth] = numbersOf(Constants.VERSION_NUMBER);
  return third! >= currentThird! && fourth! > currentFourth!;
}

const numbersOf = (version = '') => version.split('.').map((part) => Number.parseInt(part, 10));
