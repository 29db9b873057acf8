import type { DiscoveryDocument, KeycloakTokens } from './auth-types';
import { refreshTokens } from './identity-service';

type Renewal = {
  refreshToken?: string;
  discovery: DiscoveryDocument;
  /** Hears of the new tokens before anybody who waits, and also when nobody waits any more. */
  keep: (tokens: Partial<KeycloakTokens>) => void;
};

/** The requests on their way, by the refresh token that each of them uses up. */
const underway = new Map<string | undefined, Promise<Partial<KeycloakTokens>>>();

/**
 * Asks for new tokens, once for all who want them. The service may use up the old refresh token as soon as
 * it is asked: whoever waits may give up, but the request goes on and what it brings is kept.
 */
export function renewTokens({ refreshToken, discovery, keep }: Renewal) {
  const known = underway.get(refreshToken);
  if (known) return known;
  const renewal = refreshTokens({ refreshToken, discovery })
    .then((tokens) => {
      keep(tokens);
      return tokens;
    })
    .finally(() => underway.delete(refreshToken));
  underway.set(refreshToken, renewal);
  return renewal;
}

/** The token that a renewal on its way leaves of this one. */
export async function newestRefreshToken(refreshToken?: string): Promise<string | undefined> {
  const renewed = await underway.get(refreshToken)?.catch(() => undefined);
  return renewed?.refreshToken ?? refreshToken;
}
