import { AuthRequest, Prompt } from 'expo-auth-session';
import { commonHeaders } from '@/shared/api/common-headers';
import { joinUrl } from '@/shared/configuration/join-url';
import { AuthError } from '@/shared/errors/errors';
import { Datadog } from '@/shared/monitoring/datadog';
import { snowplowTrackerStore } from '@/shared/monitoring/tracker-store';
import { getSupportId } from '@/shared/platform/device';
import {
  canOpenWebBrowser,
  getBrowserOptions,
  getBrowserPackages,
} from '@/shared/platform/in-app-browser';
import { signInRedirectUri } from '@/shared/platform/sign-in-session';
import type { DiscoveryDocument, KeycloakTokens } from './auth-types';
import { withTimeLimit } from './time-limit';
import { assertReadable } from './tokens';

const clientId = 'hearthlane-client';
const scopes = ['openid', 'profile', 'phone', 'email', 'hearthlane-info', 'offline_access'];

/** The identity service said no. Any other failure says nothing about the session. */
export class RefusedError extends AuthError {}

export const isRefusal = (error: unknown): boolean => error instanceof RefusedError;

const refusingStatuses = [400, 401, 403];

export async function fetchDiscovery(issuer: string): Promise<DiscoveryDocument> {
  const answer = await ask(joinUrl(issuer, '/.well-known/openid-configuration'));
  const document = readAnswer(answer, 'discovery');
  return {
    authorizationEndpoint: endpoint(document, 'authorization_endpoint'),
    tokenEndpoint: endpoint(document, 'token_endpoint'),
    userInfoEndpoint: endpoint(document, 'userinfo_endpoint'),
    endSessionEndpoint: endpoint(document, 'end_session_endpoint'),
  };
}

function endpoint(document: Record<string, unknown>, name: string): string {
  const url = document[name];
  if (typeof url !== 'string') throw new AuthError(`The discovery document has no ${name}`);
  return url;
}

export type LoginResult =
  { type: 'success'; authCode: string; codeVerifier: string | null } | { type: 'cancel' };

/** The resident signs in on the identity service's own page: the app never sees a password. */
export async function login(discovery: DiscoveryDocument): Promise<LoginResult> {
  const request = new AuthRequest({
    clientId,
    scopes,
    redirectUri: signInRedirectUri(),
    prompt: Prompt.Login,
    extraParams: {
      hide_app_links: 'true',
      client_session_tracking_id: snowplowTrackerStore.getState().sessionId ?? 'undefined',
      client_support_id: getSupportId(),
    },
  });
  if (!(await canOpenWebBrowser())) {
    const browserPackages = await getBrowserPackages();
    Datadog.logError('Auth: Android device cannot open web browser', { browserPackages });
    throw new AuthError('Android: No matching browser activity found');
  }
  const result = await request.promptAsync(discovery, await getBrowserOptions());
  switch (result.type) {
    case 'success':
      return {
        type: 'success',
        authCode: result.params.code ?? '',
        codeVerifier: request.codeVerifier ?? null,
      };
    case 'cancel':
    case 'dismiss':
      return { type: 'cancel' };
    case 'error':
      // The rest of the answer may hold the authorization code.
      Datadog.logError('Auth: Error going through auth flow', {
        response: { type: result.type, error: result.error?.message },
      });
      throw new AuthError('Error going through auth flow');
    default:
      Datadog.logError('Auth: Unexpected prompt response type', {
        response: { type: result.type },
      });
      throw new AuthError('Unexpected prompt response type');
  }
}

export async function exchangeCode({
  authCode,
  codeVerifier,
  discovery,
}: {
  authCode: string;
  codeVerifier: string | null;
  discovery: DiscoveryDocument;
}): Promise<KeycloakTokens> {
  const answer = await ask(discovery.tokenEndpoint, {
    ...getBaseRequestConfig(),
    body: form({
      code: authCode,
      redirect_uri: signInRedirectUri(),
      ...(codeVerifier && { code_verifier: codeVerifier }),
      grant_type: 'authorization_code',
      client_id: clientId,
      scopes: scopes.join(' '),
    }),
  });
  const { accessToken, refreshToken, idToken } = readTokens(answer, 'auth code to token exchange');
  if (!accessToken || !idToken) throw new AuthError('The code was exchanged for no tokens');
  return { accessToken, refreshToken, idToken };
}

/** Tokens that the answer doesn't carry stay as they are. */
export async function refreshTokens({
  refreshToken,
  discovery,
}: {
  refreshToken?: string;
  discovery: DiscoveryDocument;
}): Promise<Partial<KeycloakTokens>> {
  const answer = await ask(discovery.tokenEndpoint, {
    ...getBaseRequestConfig(),
    ...(refreshToken && {
      body: form({
        grant_type: 'refresh_token',
        client_id: clientId,
        refresh_token: refreshToken,
      }),
    }),
  });
  return readTokens(answer, 'token refresh');
}

/** Fails when no token could be renewed now. An empty request is refused and uses up no token. */
export async function checkTokenEndpoint({ tokenEndpoint }: DiscoveryDocument): Promise<void> {
  const { status } = await ask(tokenEndpoint, getBaseRequestConfig());
  if (!refusingStatuses.includes(status)) throw new AuthError(`Status ${status} received`);
}

export async function fetchUserInfo({
  accessToken,
  discovery,
}: {
  accessToken: string;
  discovery: DiscoveryDocument;
}): Promise<Record<string, unknown>> {
  const headers = { Authorization: `Bearer ${accessToken}` };
  return readAnswer(await ask(discovery.userInfoEndpoint, { headers }), 'user info');
}

export async function endSession({
  refreshToken,
  discovery,
}: {
  refreshToken?: string;
  discovery?: DiscoveryDocument | null;
}): Promise<void> {
  Datadog.setUser();
  if (!discovery) throw new AuthError('No discovery document to end the session with');
  const answer = await ask(discovery.endSessionEndpoint, {
    ...getBaseRequestConfig(),
    body: form({ client_id: clientId, ...(refreshToken && { refresh_token: refreshToken }) }),
  });
  if (!answer.ok) throw statusError(answer, 'Error status code received when ending session');
}

/** For every request to the token endpoint and for the end of a session. */
export const getBaseRequestConfig = () => ({
  method: 'POST',
  headers: { ...commonHeaders(), 'Content-Type': 'application/x-www-form-urlencoded' },
});

type Answer = { status: number; ok: boolean; body: string };

const ask = (url: string, init?: RequestInit): Promise<Answer> =>
  withTimeLimit(async (signal) => {
    const response = await fetch(url, { ...init, signal });
    return { status: response.status, ok: response.ok, body: await response.text() };
  });

const form = (fields: Record<string, string>) => new URLSearchParams(fields).toString();

function readTokens(answer: Answer, subject: string): Partial<KeycloakTokens> {
  if (!answer.ok) throw statusError(answer, `Error status code received for ${subject}`);
  const { access_token, refresh_token, id_token } = parse(answer, subject);
  const tokens: Partial<KeycloakTokens> = {
    ...(access_token && { accessToken: access_token }),
    ...(refresh_token && { refreshToken: refresh_token }),
    ...(id_token && { idToken: id_token }),
  };
  assertReadable(tokens);
  return tokens;
}

function statusError({ status, body }: Answer, message: string): AuthError {
  Datadog.logError(`Auth: ${message}`, { code: status, body });
  return refusingStatuses.includes(status) ? new RefusedError(message) : new AuthError(message);
}

function readAnswer(answer: Answer, subject: string): Record<string, unknown> {
  const { status, ok } = answer;
  if (ok) return parse(answer, subject);
  const message = `Status ${status} received for ${subject}`;
  throw refusingStatuses.includes(status) ? new RefusedError(message) : new AuthError(message);
}

// The parser's own error may quote the answer, and with it a token.
function parse({ body }: Answer, subject: string) {
  try {
    return JSON.parse(body);
  } catch {
    throw new AuthError(`Unreadable answer received for ${subject}`);
  }
}
