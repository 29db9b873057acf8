import { createHash, randomUUID } from 'node:crypto';
import { exportJWK, generateKeyPair, jwtVerify, SignJWT, type JWK } from 'jose';
import {
  origin,
  readForm,
  redirect,
  send,
  sendJson,
  sendPage,
  type Exchange,
  type Routes,
} from './http.ts';
import { accountPage, usedUpLinkPage } from './pages/account.ts';
import { authorizationPage, refusedSignInPage } from './pages/authorization-page.ts';
import { isResidentName, residentNames, type ResidentName } from './seed/resident-names.ts';
import type { Residents } from './state.ts';

const clientId = 'hearthlane-client';
const codeSeconds = 60;
const scopes = ['openid', 'profile', 'phone', 'email', 'hearthlane-info', 'offline_access'];

type Keys = Awaited<ReturnType<typeof generateKeyPair>>;
type Session = { id: string; resident: ResidentName; ended: boolean };
type Grant = { session: Session; redirectUri: string; challenge: string | null; expiresAt: number };

/** Who sent a request to the API, or why it can't be told. */
type Caller = ResidentName | 'UNAUTHENTICATED' | 'FORBIDDEN' | 'SESSION_REVOKED';

export class IdentityService {
  #residents: Residents;
  #keys: Keys;
  #publicKey: JWK;
  #sessions = new Map<string, Session>();
  #codes = new Map<string, Grant>();
  #refreshTokens = new Map<string, { session: Session; replaces?: string }>();

  private constructor(residents: Residents, keys: Keys, publicKey: JWK) {
    this.#residents = residents;
    this.#keys = keys;
    this.#publicKey = publicKey;
  }

  static async create(residents: Residents) {
    const keys = await generateKeyPair('ES256');
    return new IdentityService(residents, keys, await exportJWK(keys.publicKey));
  }

  routes: Routes = {
    'GET /.well-known/openid-configuration': (exchange) => sendJson(exchange, discovery(exchange)),
    'GET /identity/keys': (exchange) =>
      sendJson(exchange, { keys: [{ ...this.#publicKey, alg: 'ES256', use: 'sig' }] }),
    'GET /identity/authorize': (exchange) => this.#authorize(exchange),
    'POST /identity/authorize': (exchange) => this.#authorize(exchange),
    'POST /identity/token': (exchange) => this.#token(exchange),
    'GET /identity/user-info': (exchange) => this.#userInfo(exchange),
    'POST /identity/user-info': (exchange) => this.#userInfo(exchange),
    'POST /identity/end-session': (exchange) => this.#endSession(exchange),
    'GET /identity/account': (exchange) => this.#showAccount(exchange),
  };

  async caller({ headers }: Exchange): Promise<Caller> {
    const token = /^Bearer (.+)$/i.exec(headers.authorization ?? '')?.[1];
    if (!token) return 'UNAUTHENTICATED';
    try {
      const { payload } = await jwtVerify(token, this.#keys.publicKey, {
        audience: 'resident-api',
      });
      const session = this.#sessions.get(String(payload.sid));
      return !session || session.ended ? 'SESSION_REVOKED' : session.resident;
    } catch {
      return 'FORBIDDEN';
    }
  }

  /** Ends every session, as the service does when a resident changes the password. */
  revoke(resident: ResidentName) {
    for (const session of this.#sessions.values()) {
      if (session.resident === resident) session.ended = true;
    }
  }

  #authorize(exchange: Exchange) {
    const request = exchange.url.searchParams;
    const redirectUri = request.get('redirect_uri') ?? '';
    // An unknown client or address is never redirected to: it may not be the app that asks.
    if (request.get('client_id') !== clientId || !isAppAddress(redirectUri)) {
      return sendPage(exchange, refusedSignInPage(redirectUri), 400);
    }
    const answer = (parameters: Record<string, string>) => {
      const target = new URL(redirectUri);
      const state = request.get('state');
      const all = { ...parameters, ...(state !== null && { state }) };
      for (const [name, value] of Object.entries(all)) target.searchParams.set(name, value);
      return redirect(exchange, target.href);
    };
    const challenge = request.get('code_challenge');
    if (request.get('response_type') !== 'code')
      return answer({ error: 'unsupported_response_type' });
    if (!challenge || request.get('code_challenge_method') !== 'S256') {
      return answer({ error: 'invalid_request', error_description: 'PKCE with S256 is required.' });
    }
    const asked = request.get('scope')?.split(' ') ?? [];
    if (!scopes.every((scope) => asked.includes(scope))) return answer({ error: 'invalid_scope' });
    // Without it, whoever signed in last on this phone would be signed in again.
    if (request.get('prompt') !== 'login') return answer({ error: 'invalid_request' });

    const { resident } = exchange.method === 'POST' ? readForm(exchange) : {};
    if (!isResidentName(resident)) return sendPage(exchange, authorizationPage(exchange.url));

    const session: Session = { id: randomUUID(), resident, ended: false };
    this.#sessions.set(session.id, session);
    const code = randomUUID();
    const expiresAt = Date.now() + codeSeconds * 1000;
    this.#codes.set(code, { session, redirectUri, challenge, expiresAt });
    return answer({ code });
  }

  async #token(exchange: Exchange) {
    const form = readForm(exchange);
    const session =
      form.client_id !== clientId
        ? undefined
        : form.grant_type === 'authorization_code'
          ? this.#redeemCode(form)
          : form.grant_type === 'refresh_token'
            ? this.#redeemRefreshToken(form.refresh_token)
            : undefined;
    if (!session || session.ended) {
      return sendJson(exchange, { error: 'invalid_grant', error_description: 'Not valid.' }, 400);
    }
    const tokens = await this.#issueTokens(session, origin(exchange), form.refresh_token);
    return sendJson(exchange, tokens);
  }

  #redeemCode(form: Record<string, string>): Session | undefined {
    const grant = this.#codes.get(form.code ?? '');
    if (!grant) return undefined;
    this.#codes.delete(form.code ?? '');
    const challenge = createHash('sha256')
      .update(form.code_verifier ?? '')
      .digest('base64url');
    const valid =
      grant.expiresAt > Date.now() &&
      grant.redirectUri === form.redirect_uri &&
      grant.challenge === challenge;
    return valid ? grant.session : undefined;
  }

  /**
   * A token works until the one that replaces it is used. Phones lose answers: were it used up by the
   * request, a lost one would end the session.
   */
  #redeemRefreshToken(token = ''): Session | undefined {
    const { session, replaces = '' } = this.#refreshTokens.get(token) ?? {};
    this.#refreshTokens.delete(replaces);
    return session;
  }

  async #issueTokens(session: Session, issuer: string, replaces?: string) {
    const { accessTokenSeconds } = this.#residents.state(session.resident);
    const sign = (claims: Record<string, unknown>, audience: string) => {
      const now = Math.floor(Date.now() / 1000);
      return new SignJWT({ ...claims, sid: session.id })
        .setProtectedHeader({ alg: 'ES256', typ: 'JWT' })
        .setIssuer(issuer)
        .setAudience(audience)
        .setSubject(this.#residents.state(session.resident).user.id)
        .setJti(randomUUID())
        .setIssuedAt(now)
        .setExpirationTime(now + accessTokenSeconds)
        .sign(this.#keys.privateKey);
    };
    const refreshToken = randomUUID();
    this.#refreshTokens.set(refreshToken, { session, replaces });
    return {
      access_token: await sign({ azp: clientId }, 'resident-api'),
      id_token: await sign(this.#claims(session.resident), clientId),
      refresh_token: refreshToken,
      token_type: 'Bearer',
      expires_in: accessTokenSeconds,
      scope: scopes.join(' '),
    };
  }

  #claims(resident: ResidentName) {
    const { user } = this.#residents.state(resident);
    return {
      name: `${user.firstName} ${user.lastName}`,
      given_name: user.firstName,
      family_name: user.lastName,
      preferred_username: user.email,
      email: user.email,
      email_verified: true,
      ...(user.phoneNumber && { phone_number: user.phoneNumber }),
      ...(user.unconfirmedEmail && { unconfirmed_email: user.unconfirmedEmail }),
    };
  }

  async #userInfo(exchange: Exchange) {
    const resident = await this.caller(exchange);
    if (!isResidentName(resident)) return sendJson(exchange, { error: 'invalid_token' }, 401);
    const { user } = this.#residents.state(resident);
    return sendJson(exchange, { sub: user.id, ...this.#claims(resident) });
  }

  /** Each link signs in once. */
  #showAccount(exchange: Exchange) {
    const token = exchange.url.searchParams.get('login_token') ?? '';
    const state = residentNames
      .map((name) => this.#residents.state(name))
      .find(({ authTokens }) => authTokens[token] === 'account');
    if (!state) return sendPage(exchange, usedUpLinkPage(), 403);
    delete state.authTokens[token];
    return sendPage(exchange, accountPage(state.user.email));
  }

  #endSession(exchange: Exchange) {
    const form = readForm(exchange);
    const { session } = this.#refreshTokens.get(form.refresh_token ?? '') ?? {};
    if (form.client_id !== clientId || !session) {
      return sendJson(exchange, { error: 'invalid_grant', error_description: 'Not valid.' }, 400);
    }
    session.ended = true;
    return send(exchange, 204);
  }
}

function discovery(exchange: Exchange) {
  const issuer = origin(exchange);
  return {
    issuer,
    authorization_endpoint: `${issuer}/identity/authorize`,
    token_endpoint: `${issuer}/identity/token`,
    userinfo_endpoint: `${issuer}/identity/user-info`,
    end_session_endpoint: `${issuer}/identity/end-session`,
    jwks_uri: `${issuer}/identity/keys`,
    response_types_supported: ['code'],
    grant_types_supported: ['authorization_code', 'refresh_token'],
    subject_types_supported: ['public'],
    id_token_signing_alg_values_supported: ['ES256'],
    code_challenge_methods_supported: ['S256'],
    scopes_supported: scopes,
  };
}

/** The app on a phone, or its browser build on this machine. */
const isAppAddress = (uri: string) =>
  /^hearthlane:\/{1,3}sign-in$/.test(uri) ||
  /^https?:\/\/(localhost|127\.0\.0\.1)(:\d+)?\/sign-in$/.test(uri);
