import { applicationId, getAndroidId, nativeBuildVersion } from 'expo-application';
import { deviceType, modelId, modelName, osVersion } from 'expo-device';

/** Identifies this device to support and to every server that the app speaks to. */
export const getSupportId = (): string => getAndroidId();

export const getOS = (): 'android' | 'web' => 'android';

export const getDeviceModel = (): string => modelId ?? modelName ?? 'unknown';
export const getSystemVersion = (): string => osVersion ?? 'unknown';
export const getApplicationId = (): string => applicationId ?? 'com.hearthlane.resident';
export const getNativeBuildNumber = (): string => nativeBuildVersion ?? '';
/** As the device information counts it: 1 is a phone, 2 a tablet. */
export const getDeviceType = (): number | null => deviceType;
