import { Networking } from 'react-native';

/** Empties the store of cookies that all web pages inside the app share. */
export const clearCookies = (): Promise<unknown> =>
  new Promise((resolve) => Networking.clearCookies(resolve));
