import { randomUUID } from 'expo-crypto';
import { keyValueStore } from './key-value-store';

const key = 'browser-device-id';

export function getSupportId(): string {
  const known = keyValueStore().getItem(key);
  if (known) return known;
  const made = randomUUID();
  keyValueStore().setItem(key, made);
  return made;
}

// The browser build calls itself a phone everywhere, because it stands in for one.
export const getOS = (): 'android' | 'web' => 'android';
export const getDeviceModel = (): string => 'Browser';
export const getSystemVersion = (): string => '16';
export const getApplicationId = (): string => 'com.hearthlane.resident';
export const getNativeBuildNumber = (): string => '1';
export const getDeviceType = (): number | null => 1;
export const getWebViewUserAgent = async (): Promise<string> => navigator.userAgent;
