import { useEffect, useEffectEvent, useReducer } from 'react';
import { afterTimeAwake } from '@/shared/api/time-limit';
import { useWhen } from '@/shared/hooks/use-when';
import { Datadog } from '@/shared/monitoring/datadog';
import { onReconnect } from '@/shared/platform/connection';
import { AuthContext } from '@/shared/session/auth-context';
import { getAccessToken } from '@/shared/session/get-access-token';
import { followForcedLogout } from '@/shared/session/logout';
import { isAuthenticatedSelector } from '@/shared/session/selectors';
import { rootStore } from '../store/root-store';
import { isOffline } from './network-state';
import { ErrorScreenKind, portalStart, portalStep } from './portal-steps';
import { WebViewError } from './web-view-error';

const LONGEST_WAIT_MS = 30_000;

/**
 * Gets a token for the portal, and a new one when the portal refuses it. No wait is endless: after a while,
 * the error screen comes.
 */
export function usePortalSession() {
  const actor = AuthContext.useActorRef();
  const [state, send] = useReducer(portalStep, portalStart);
  const { step, renewal, refusal, openedAt } = state;

  const fail = useEffectEvent(() => {
    send({
      type: 'failed',
      error: isOffline(rootStore.getState())
        ? ErrorScreenKind.NO_INTERNET
        : ErrorScreenKind.GENERIC,
      // When a page was in use, it is still there beneath the error screen.
      pageLeft: openedAt === undefined ? undefined : 'beneath',
    });
  });
  const failToRenew = useEffectEvent(() => {
    if (refusal) {
      const message = 'Token refresh failed after 401 from redirect URI';
      Datadog.addError(new WebViewError(message), { webViewError: refusal });
    }
    fail();
  });

  useEffect(() => {
    if (step !== 'signIn') return;
    let isOver = false;
    getAccessToken(actor, renewal).then(
      (token) => isOver || send({ type: 'signedIn', token }),
      () => isOver || failToRenew(),
    );
    return () => void (isOver = true);
  }, [step, renewal, actor]);

  const isWaiting = step === 'signIn' || step === 'load';
  useEffect(() => {
    return isWaiting ? afterTimeAwake(LONGEST_WAIT_MS, () => fail()) : undefined;
  }, [isWaiting]);

  // For every error, as a phone may notice late that its network is gone.
  useEffect(
    () => (step === 'failed' ? onReconnect(() => send({ type: 'startedAnew' })) : undefined),
    [step],
  );
  useSessionLoss();
  return { state, send };
}

/** A sign-out closes the screen before the tokens go. */
function useSessionLoss() {
  const isLost = AuthContext.useSelector(
    (snapshot) => isAuthenticatedSelector(snapshot) && !snapshot.context.keycloakTokens,
  );
  useWhen(isLost, () => {
    Datadog.addError(new WebViewError('WebView rendered with falsy session or bearer token'));
    followForcedLogout();
  });
}
