import { AuthRequest, Prompt } from 'expo-auth-session';
import { commonHeaders } from '@/shared/api/common-headers';
import { joinUrl } from '@/shared/configuration/join-url';
import { AuthError } from '@/shared/errors/errors';
import { Datadog } from '@/shared/monitoring/datadog';
import { snowplowTrackerStore } from '@/shared/monitoring/tracker-store';
import { getSupportId } from '@/shared/platform/device';
import {
  canOpenWebBrowser,
  getBrowserPackages,
  getLastingBrowserOptions,
} from '@/shared/platform/in-app-browser';
import { signInRedirectUri } from '@/shared/platform/sign-in-session';
import { withTimeLimit } from '@/shared/platform/time-awake';
import type { DiscoveryDocument, KeycloakTokens } from './auth-types';
import { assertReadable } from './tokens';
import {
  forgetUnfinishedSignIn,
  getUnfinishedSignIn,
  keepUnfinishedSignIn,
} from './unfinished-sign-in';

const clientId = 'hearthlane-client';
const scopes = ['openid', 'profile', 'phone', 'email', 'hearthlane-info', 'offline_access'];

/** The identity service said no. Any other failure says nothing about the session. */
class RefusedError extends AuthError {}

export const isRefusal = (error: unknown): boolean => error instanceof RefusedError;

/** The errors of the service itself. A firewall or a hotel's network sends none of them. */
const refusals = [
  'invalid_request',
  'invalid_client',
  'invalid_grant',
  'unauthorized_client',
  'unsupported_grant_type',
  'invalid_scope',
];

/** Longer than other requests, because the code of a sign-in can't be sent twice. */
const EXCHANGE_LIMIT_MS = 20_000;
/** Longer still: when a renewal is given up, the only good tokens may be lost with its answer. */
const RENEWAL_LIMIT_MS = 60_000;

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

/** When an earlier sign-in page was left, its request is used again, because that page may still be open. */
async function prepareRequest(discovery: DiscoveryDocument): Promise<AuthRequest> {
  const left = getUnfinishedSignIn();
  const canGoOn = left?.url.startsWith(`${discovery.authorizationEndpoint}?`);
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
    ...(canGoOn && { state: left!.state }),
  });
  if (left && canGoOn) {
    request.url = left.url;
    request.codeVerifier = left.codeVerifier;
    return request;
  }
  const url = await request.makeAuthUrlAsync(discovery);
  keepUnfinishedSignIn({ url, state: request.state, codeVerifier: request.codeVerifier });
  return request;
}

/**
 * The resident signs in on the identity service's own page: the app never sees a password. `returned` is
 * the address with which a page came back after everybody had stopped waiting for it.
 */
export async function login(discovery: DiscoveryDocument, returned?: string): Promise<LoginResult> {
  if (!(await canOpenWebBrowser())) {
    const browserPackages = await getBrowserPackages();
    Datadog.logError('Auth: Android device cannot open web browser', { browserPackages });
    throw new AuthError('Android: No matching browser activity found');
  }
  const request = await prepareRequest(discovery);
  const result = returned
    ? request.parseReturnUrl(returned)
    : await request.promptAsync(discovery, await getLastingBrowserOptions());
  if (result.type === 'success' || result.type === 'error') await forgetUnfinishedSignIn();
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
  const body = form({
    code: authCode,
    redirect_uri: signInRedirectUri(),
    ...(codeVerifier && { code_verifier: codeVerifier }),
    grant_type: 'authorization_code',
    client_id: clientId,
    scopes: scopes.join(' '),
  });
  const request = { ...getBaseRequestConfig(), body };
  const exchange = () => ask(discovery.tokenEndpoint, request, EXCHANGE_LIMIT_MS);
  // What got lost on its way can be sent again. A code that has arrived is refused then.
  const answer = await exchange().catch(exchange);
  const { accessToken, refreshToken, idToken } = readTokens(answer, 'auth code to token exchange');
  if (!idToken) throw new AuthError('The code was exchanged for no ID token');
  return { accessToken, refreshToken, idToken };
}

/** Tokens other than the access token may be missing from the answer: they stay as they are. */
export async function refreshTokens({
  refreshToken,
  discovery,
}: {
  refreshToken?: string;
  discovery: DiscoveryDocument;
}): Promise<Partial<KeycloakTokens>> {
  const answer = await ask(
    discovery.tokenEndpoint,
    {
      ...getBaseRequestConfig(),
      ...(refreshToken && {
        body: form({
          grant_type: 'refresh_token',
          client_id: clientId,
          refresh_token: refreshToken,
        }),
      }),
    },
    RENEWAL_LIMIT_MS,
  );
  return readTokens(answer, 'token refresh');
}

export async function fetchUserInfo({
  accessToken,
  discovery,
}: {
  accessToken: string;
  discovery: DiscoveryDocument;
}): Promise<Record<string, unknown>> {
  const headers = { Authorization: `Bearer ${accessToken}` };
  const answer = await ask(discovery.userInfoEndpoint, { headers });
  if (answer.status === 401) throw new RefusedError('The access token was refused');
  return readAnswer(answer, 'user info');
}

export async function endSession({
  refreshToken,
  discovery,
}: {
  refreshToken?: string;
  discovery?: DiscoveryDocument | null;
}): Promise<void> {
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

const ask = (url: string, init?: RequestInit, limitMs?: number): Promise<Answer> =>
  withTimeLimit(async (signal) => {
    const response = await fetch(url, { ...init, signal });
    return { status: response.status, ok: response.ok, body: await response.text() };
  }, limitMs);

const form = (fields: Record<string, string>) => new URLSearchParams(fields).toString();

function readTokens(answer: Answer, subject: string) {
  if (!answer.ok) throw statusError(answer, `Error status code received for ${subject}`);
  const { access_token, refresh_token, id_token } = parse(answer, subject);
  if (!access_token) throw new AuthError(`No access token received for ${subject}`);
  const tokens: Partial<KeycloakTokens> & { accessToken: string } = {
    accessToken: access_token,
    ...(refresh_token && { refreshToken: refresh_token }),
    ...(id_token && { idToken: id_token }),
  };
  assertReadable(tokens);
  return tokens;
}

function statusError(answer: Answer, message: string): AuthError {
  Datadog.logError(`Auth: ${message}`, { code: answer.status, body: answer.body });
  return isRefused(answer) ? new RefusedError(message) : new AuthError(message);
}

function isRefused({ status, body }: Answer): boolean {
  if (status < 400 || status >= 500) return false;
  try {
    return refusals.includes(JSON.parse(body).error);
  } catch {
    return false;
  }
}

function readAnswer(answer: Answer, subject: string): Record<string, unknown> {
  if (!answer.ok) throw new AuthError(`Status ${answer.status} received for ${subject}`);
  return parse(answer, subject);
}

// The parser's own error may quote the answer, and with it a token.
function parse({ body }: Answer, subject: string) {
  try {
    return JSON.parse(body);
  } catch {
    throw new AuthError(`Unreadable answer received for ${subject}`);
  }
}
