import { Platform } from 'react-native';

export const isWeb = Platform.OS === 'web';

/**
 * Whether touch is the first way to use this build. A browser build always has a keyboard at hand,
 * also while a phone is emulated in it.
 */
export const isTouchDevice = !isWeb;
