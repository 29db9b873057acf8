import { applicationId, getAndroidId } from 'expo-application';
import { modelName, osVersion } from 'expo-device';

/** Identifies this device to support and to every server that the app speaks to. */
export const getSupportId = (): string => getAndroidId();

export const getOS = (): 'android' | 'web' => 'android';

export const getDeviceModel = (): string => modelName ?? 'unknown';
export const getSystemVersion = (): string => osVersion ?? 'unknown';
export const getApplicationId = (): string => applicationId ?? 'com.hearthlane.resident';
