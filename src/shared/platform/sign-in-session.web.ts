/** The browser build signs in in a second window, which ends on this page and hands over its address. */
export const signInRedirectUri = (): string => `${window.location.origin}/sign-in`;
