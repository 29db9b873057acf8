import { getStorage } from './auth-storage';
import type { AuthActor, DiscoveryDocument, KeycloakTokens } from './auth-types';
import { isRefusal, refreshTokens } from './identity-service';
import { getUserIdFromToken } from './tokens';

type Renewal = {
  held: KeycloakTokens;
  discovery: DiscoveryDocument;
  /** Hears of the new tokens before anybody who waits, and also when nobody waits any more. */
  session: AuthActor;
};

/** The requests on their way, by the refresh token that each of them uses up. */
const underway = new Map<string | undefined, Promise<Partial<KeycloakTokens>>>();

/**
 * Asks for new tokens, once for all who want them. The service may use up the old refresh token as soon as
 * it is asked: whoever waits may give up, but the request goes on and what it brings is kept.
 */
export function renewTokens({ held, discovery, session }: Renewal) {
  const { refreshToken } = held;
  const known = underway.get(refreshToken);
  if (known) return known;
  const renewal = refreshTokens({ refreshToken, discovery })
    .catch((error: unknown) => {
      const stored = isRefusal(error) && renewedElsewhere(held);
      if (!stored) throw error;
      return stored;
    })
    .then((tokens) => {
      session.send({ type: 'TOKENS_RENEWED', refreshToken, tokens });
      return tokens;
    })
    .finally(() => underway.delete(refreshToken));
  underway.set(refreshToken, renewal);
  return renewal;
}

/** In a browser, another window of the app may have used up the token; what it got instead is stored. */
function renewedElsewhere({ refreshToken, idToken }: KeycloakTokens): KeycloakTokens | undefined {
  const stored = getStorage().keycloakTokens;
  if (!stored || stored.refreshToken === refreshToken) return undefined;
  return getUserIdFromToken(stored.idToken) === getUserIdFromToken(idToken) ? stored : undefined;
}

/** The refresh token that is good once the renewal of this one has ended. */
export async function newestRefreshToken(refreshToken?: string): Promise<string | undefined> {
  const renewed = await underway.get(refreshToken)?.catch(() => undefined);
  return renewed?.refreshToken ?? refreshToken;
}
