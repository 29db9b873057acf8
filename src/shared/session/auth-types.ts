import type { ActorRef, Snapshot } from 'xstate';
import type { Unit } from './units';

export type KeycloakTokens = { accessToken: string; refreshToken?: string; idToken: string };

/** What the app uses of the identity service's discovery document. */
export type DiscoveryDocument = {
  authorizationEndpoint: string;
  tokenEndpoint: string;
  userInfoEndpoint: string;
  endSessionEndpoint: string;
};

export type RefreshMode = 'proactive' | 'reactive' | 'proactive-disabled';

export type SessionContext = {
  keycloakTokens: KeycloakTokens | null;
  /** The API's address, and the issuer whose discovery document is fetched. */
  baseUrl: string;
  /** Absent: not fetched yet. Null: the last fetch failed. */
  discovery?: DiscoveryDocument | null;
  authCode: string | null;
  codeVerifier: string | null;
  userInfo: Record<string, unknown> | null;
  units: Unit[];
  selectedUnitUuid: string | null;
  showUnitSelector: boolean;
  /** The app path that the app was opened with. */
  initialRoute: string | null;
  redirectToKeycloak: boolean;
  redirectedFromResidesk: boolean;
  timing: {
    consecutiveProactiveRefreshes: number;
    lastProactiveRefreshAtMs: number | null;
    proactiveDisabled: boolean;
  };
  /** Why the last token refresh brought nothing; those who waited for it fail with it. */
  refreshError: unknown;
  /** A key of the "common" texts, for the sign-in screen. */
  authError: 'auth.cantOpenBrowserError' | 'auth.noEligibleUnitsError' | null;
};

export type SessionEvent =
  /** `returned`: the address with which the sign-in page came back after the resident had left it. */
  | { type: 'SIGN_IN'; returned?: string }
  /** The resident doesn't want to wait for the next pause to end. */
  | { type: 'TRY_AGAIN' }
  | { type: 'UPDATE_BASE_URL'; baseUrl: string }
  | { type: 'SET_UNIT'; uuid: string }
  | { type: 'OVERRIDE_UNITS'; units: Unit[] }
  | { type: 'LOGOUT'; redirectToKeycloak: boolean }
  | { type: 'LOGOUT_RESIDESK' }
  | { type: 'REFRESH_TOKEN_PROACTIVE' }
  | { type: 'REFRESH_TOKEN_REACTIVE' }
  /** New tokens have come, perhaps after everybody stopped waiting. `refreshToken` is the one used up. */
  | { type: 'TOKENS_RENEWED'; refreshToken?: string; tokens: Partial<KeycloakTokens> }
  | { type: 'UPDATE_INITIAL_ROUTE'; initialRoute: string | null };

export type SessionSnapshot = Snapshot<unknown> & {
  context: SessionContext;
  /** Prefer a selector of `./selectors` to a state's name. */
  matches(state: object | string): boolean;
};

export type AuthActor = ActorRef<SessionSnapshot, SessionEvent>;
