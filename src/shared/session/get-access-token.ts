import { waitFor } from 'xstate';
import { AuthError } from '@/shared/errors/errors';
import type { AuthActor } from './auth-types';
import { isAuthenticatedSelector, isRefreshingSelector } from './selectors';
import { EXPIRY_SKEW_SECONDS, isTokenExpired } from './tokens';

/**
 * An access token that is good for a request. "proactive" renews it only when it is about to expire,
 * "reactive" always. One renewal serves all who wait; it fails with `AuthError` when there is no
 * session, when the session ends meanwhile, and when the identity service can't be reached.
 */
export async function getAccessToken(
  actor: AuthActor,
  mode: 'proactive' | 'reactive' = 'proactive',
): Promise<string> {
  // While the session enters a state, its snapshot is still the one before.
  await null;
  const held = tokenOf(actor.getSnapshot());
  if (mode === 'proactive' && !isTokenExpired(held, EXPIRY_SKEW_SECONDS)) return held;

  if (!isRefreshingSelector(actor.getSnapshot())) {
    actor.send({
      type: mode === 'proactive' ? 'REFRESH_TOKEN_PROACTIVE' : 'REFRESH_TOKEN_REACTIVE',
    });
  }
  const reaches = (isRefreshing: boolean) =>
    waitFor(
      actor,
      (snapshot) =>
        !isAuthenticatedSelector(snapshot) || isRefreshingSelector(snapshot) === isRefreshing,
    );
  await reaches(true);
  const refreshed = await reaches(false);
  const token = tokenOf(refreshed);
  const { refreshError } = refreshed.context;
  if (refreshError)
    throw new AuthError('Failed to refresh the access token', { cause: refreshError });
  return token;
}

function tokenOf(snapshot: ReturnType<AuthActor['getSnapshot']>): string {
  const { keycloakTokens } = snapshot.context;
  if (!keycloakTokens || !isAuthenticatedSelector(snapshot)) throw new AuthError('Not signed in');
  return keycloakTokens.accessToken;
}
