import { waitFor } from 'xstate';
import { reloadApp } from '@/shared/platform/reload';
import { authActor } from './auth-actor';
import { setStorage } from './auth-storage';
import { isAuthenticatedSelector, isLoggingOutSelector } from './selectors';

export const logout = ({ redirectToKeycloak = true }: { redirectToKeycloak?: boolean } = {}) =>
  authActor.send({ type: 'LOGOUT', redirectToKeycloak });

/** The web portal has signed the resident out; the app follows. */
export const finishHearthlaneLogoutAfterResideskLogout = () => logout();

/** The way out of an error page: signs out, whatever state the session is in, and starts afresh. */
export async function logoutAndReload() {
  logout();
  const { context } = await waitFor(
    authActor,
    (snapshot) => !isAuthenticatedSelector(snapshot) && !isLoggingOutSelector(snapshot),
  );
  await setStorage({ keycloakTokens: null, baseUrl: context.baseUrl });
  await reloadApp();
}
