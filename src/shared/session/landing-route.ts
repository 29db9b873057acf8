import type { Href } from 'expo-router';

/** A path of the app: "//host/path" would lead out of it. */
export const isValidRelativeUrl = (path: string): boolean => /^\/([^/]|$)/.test(path);

/** Where the resident lands after signing in: what the app was opened with, else home. */
export const landingRoute = (initialRoute: string | null): Href =>
  initialRoute !== null && isValidRelativeUrl(initialRoute) ? (initialRoute as Href) : '/';
