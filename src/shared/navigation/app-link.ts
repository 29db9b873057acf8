/** The address by which others open one of the app's screens, on a phone and in a browser. */
export const appLink = (path: `/${string}`): string => `hearthlane:/${path}`;
