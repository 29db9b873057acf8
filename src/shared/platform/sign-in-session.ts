/** Where the identity service sends the resident back to: the address that opens this app. */
export const signInRedirectUri = (): string => 'hearthlane://sign-in';
