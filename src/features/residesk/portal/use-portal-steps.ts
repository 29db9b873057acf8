import { useEffect, useEffectEvent, useReducer, type RefObject } from 'react';
import { afterTimeAwake } from '@/shared/api/time-limit';
import { Datadog } from '@/shared/monitoring/datadog';
import { useWhenInFront } from '@/shared/navigation/use-when-in-front';
import { isOffline, onReconnect } from '@/shared/platform/connection';
import { authActor } from '@/shared/session/auth-actor';
import { getAccessToken } from '@/shared/session/get-access-token';
import type { PageViewHandle } from '@/shared/web-page/page-view';
import { beginWithPage, endSignIn, notePageOpen, readyPage, renewSession } from '../portal-session';
import { ErrorScreenKind, portalStart, portalStep, type PageLeft } from './portal-steps';
import { pageWithText } from './typed-text';
import { WebViewError } from './web-view-error';

const LONGEST_WAIT_MS = 30_000;

/** Does what each step of the portal asks for. No wait is endless: after a while, the error screen comes. */
export function usePortalSteps(page: RefObject<PageViewHandle | null>) {
  const [state, send] = useReducer(portalStep, portalStart);
  const { step, renewal, refusal, openedAt, complaints } = state;

  const fail = useEffectEvent((pageLeft?: PageLeft) => {
    const { NO_INTERNET, GENERIC } = ErrorScreenKind;
    send({ type: 'failed', error: isOffline() ? NO_INTERNET : GENERIC, pageLeft });
  });
  const failToRenew = useEffectEvent(() => {
    if (refusal) {
      const message = 'Token refresh failed after 401 from redirect URI';
      Datadog.addError(new WebViewError(message), { webViewError: refusal });
    }
    fail();
  });

  const isWaiting = step === 'signIn' || step === 'load';
  // A page that was gone back to has its session.
  const isSigningIn = isWaiting && openedAt === undefined;
  useEffect(() => (isSigningIn ? beginWithPage() : undefined), [isSigningIn]);
  useEffect(() => {
    if (step !== 'signIn') return;
    let isOver = false;
    Promise.all([getAccessToken(authActor, renewal), endSignIn()]).then(
      ([token]) => isOver || send({ type: 'signedIn', token }),
      () => isOver || failToRenew(),
    );
    return () => void (isOver = true);
  }, [step, renewal]);
  useEffect(() => {
    if (step === 'open') notePageOpen();
  }, [step]);
  useEffect(() => {
    if (!isWaiting) return;
    // A page that was gone back to still comes, beneath the error screen.
    return afterTimeAwake(LONGEST_WAIT_MS, () => fail(isSigningIn ? undefined : 'beneath'));
  }, [isWaiting, isSigningIn]);

  useEffect(() => {
    if (complaints === 0) return;
    const renewed = () => send({ type: 'renewed' });
    const renew = () => void renewSession().then(renewed, () => {});
    renew();
    return onReconnect(renew);
  }, [complaints]);

  // Going back loads the page anew, and what is typed there goes when that fails: so it is asked for first.
  useEffect(() => {
    if (step !== 'returning') return;
    let isOver = false;
    const goBack = () => {
      page.current?.goBack();
      send({ type: 'wentBack' });
    };
    readyPage(pageWithText()).then(
      () => isOver || goBack(),
      () => isOver || fail(),
    );
    return () => void (isOver = true);
  }, [step, page]);

  const whenInFront = useWhenInFront();
  useEffect(() => {
    // After every error, as a phone may notice late that its network is gone.
    if (step === 'failed') return onReconnect(() => send({ type: 'startedAnew' }));
    if (step !== 'interrupted') return;
    // Only when this screen is in front: in a browser, going back would close the page above it.
    return onReconnect(() => whenInFront(() => send({ type: 'goesBack' })));
  }, [step, whenInFront]);
  return { state, send };
}
