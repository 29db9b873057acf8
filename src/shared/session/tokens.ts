import type { KeycloakTokens } from './auth-types';

/** The claims that the app reads. Tokens are read on the device, their signature is the server's matter. */
type Claims = {
  /** Seconds since the epoch. */
  exp: number;
  sub: string;
  name?: string;
  given_name?: string;
  family_name?: string;
  preferred_username?: string;
  email?: string;
  email_verified?: boolean;
  phone_number?: string;
  unconfirmed_email?: string;
};

/** The last tokens that were read, because every request and many screens ask for their claims. */
const read: { token: string; claims: Claims }[] = [];

export function readClaims(token: string): Claims {
  const known = read.find((one) => one.token === token);
  if (known) return known.claims;
  const claims = decodeClaims(token);
  read.push({ token, claims });
  if (read.length > 4) read.shift();
  return claims;
}

function decodeClaims(token: string): Claims {
  const payload = token.split('.')[1];
  if (!payload) throw new Error('Not a JSON web token');
  const bytes = atob(payload.replaceAll('-', '+').replaceAll('_', '/'));
  // The claims are UTF-8, and not every phone has a `TextDecoder`.
  return JSON.parse(decodeURIComponent(escape(bytes)));
}

/** Throws when a token can't be read: once stored, it would stop the session. */
export function assertReadable({ accessToken, idToken }: Partial<KeycloakTokens>) {
  for (const token of [accessToken, idToken]) if (token) readClaims(token);
}

/** A token that ends within this time is renewed before a request, which may take a moment. */
export const EXPIRY_SKEW_SECONDS = 5;

export const isTokenExpired = (token: string, skewSeconds = 0): boolean =>
  readClaims(token).exp * 1000 < Date.now() + skewSeconds * 1000;

export const getUserIdFromToken = (token: string): string => readClaims(token).sub;

/** The resident's names, addresses and phone number, which reports leave out. */
export function getPersonalTexts(idToken: string): unknown[] {
  const claims = readClaims(idToken);
  const { name, given_name, family_name, email, unconfirmed_email, phone_number } = claims;
  return [name, given_name, family_name, email, unconfirmed_email, phone_number];
}
