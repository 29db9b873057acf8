import { AuthContext } from './auth-context';
import { currentUnitSelector, unitTypeSelector } from './selectors';
import { readClaims } from './tokens';

export const useCombinedUnits = () => AuthContext.useSelector(({ context }) => context.units);

/** The category of the selected unit. */
export const useUserType = () => AuthContext.useSelector(unitTypeSelector);

/** The residency that requests are about; "" while no unit is selected. */
export const useResidencyId = (): string =>
  AuthContext.useSelector((snapshot) => currentUnitSelector(snapshot)?.residencyId ?? '');

/** The API's base URL, or the URL of a path on it. */
export function useBaseUrl(path?: string): string {
  const baseUrl = AuthContext.useSelector(({ context }) => context.baseUrl);
  return path === undefined ? baseUrl : new URL(path, baseUrl).toString();
}

type UserInfo = {
  name?: string;
  givenName?: string;
  familyName?: string;
  preferredUsername?: string;
  email?: string;
  emailVerified?: boolean;
  userId: string;
  phoneNumber?: string;
  /** The new address that the resident asked for and hasn't verified yet. */
  unconfirmedEmail?: string;
};

/** Who is signed in, as the ID token says. */
export function useUserInfo(): UserInfo | null {
  const idToken = AuthContext.useSelector(({ context }) => context.keycloakTokens?.idToken);
  if (!idToken) return null;
  const claims = readClaims(idToken);
  return {
    name: claims.name,
    givenName: claims.given_name,
    familyName: claims.family_name,
    preferredUsername: claims.preferred_username,
    email: claims.email,
    emailVerified: claims.email_verified,
    userId: claims.sub,
    phoneNumber: claims.phone_number,
    unconfirmedEmail: claims.unconfirmed_email,
  };
}
