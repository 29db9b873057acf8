/** The address by which others open one of the app's screens, on a phone and in a browser. */
export const appLink = (path: `/${string}`): string => `hearthlane:/${path}`;

export const isAppLink = (address: string): boolean => /^hearthlane:/i.test(address);

export const isSignOutLink = (address: string): boolean =>
  /^hearthlane:\/*sign-out\/*(?:[?#]|$)/i.test(address);
