import { applicationId, getAndroidId, nativeBuildVersion } from 'expo-application';
import ExpoConstants from 'expo-constants';
import { deviceType, modelId, modelName, osVersion } from 'expo-device';

/** Identifies this device to support and to every server that the app speaks to. */
export const getSupportId = (): string => getAndroidId();

export const getOS = (): 'android' | 'web' => 'android';

/** In letters that a header can carry: with any other, no request would leave the phone. */
export const getDeviceModel = (): string =>
  (modelId ?? modelName ?? 'unknown').replace(/[^ -~]/g, '?');
export const getSystemVersion = (): string => osVersion ?? 'unknown';
export const getApplicationId = (): string => applicationId ?? 'com.hearthlane.resident';
export const getNativeBuildNumber = (): string => nativeBuildVersion ?? '';
/** As the device information counts it: 1 is a phone, 2 a tablet. */
export const getDeviceType = (): number | null => deviceType;

/** How the web view calls itself to the pages that it shows. */
export async function getWebViewUserAgent(): Promise<string> {
  const userAgent = await ExpoConstants.getWebViewUserAgentAsync();
  if (!userAgent) throw new Error('The web view has no user agent');
  return userAgent;
}
