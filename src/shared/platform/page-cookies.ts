import CookieManager from '@preeternal/react-native-cookie-manager';

/** The cookies that web pages inside the app send to an address, as a header names them. */
export const getCookies = (address: string): Promise<string> =>
  CookieManager.getCookieHeader(address);
