import { useLocalSearchParams, usePathname } from 'expo-router';
import { maybeCompleteAuthSession } from 'expo-web-browser';
import { useEffect, useRef } from 'react';
import { navigateWhenOpen } from '@/shared/navigation/navigate-when-open';
import { LoadingFallbackScreen } from '@/shared/page/loading-fallback-screen';
import { signInRedirectUri } from '@/shared/platform/sign-in-session';
import { AuthContext } from '@/shared/session/auth-context';
import { landingRoute } from '@/shared/session/landing-route';
import {
  isAwaitingSignInSelector,
  isLoggedInSelector,
  isSignInReadySelector,
  shouldShowSignInSelector,
} from '@/shared/session/selectors';
import { getUnfinishedSignIn } from '@/shared/session/unfinished-sign-in';
import { SignIn } from './sign-in-screen';

/** Gives way to the app as soon as somebody is signed in, also when the session resumed by itself. */
export function SignInRoute() {
  const actor = AuthContext.useActorRef();
  const showsSignIn = AuthContext.useSelector(shouldShowSignInSelector);
  const isLoggedIn = AuthContext.useSelector(isLoggedInSelector);
  // While another page is open above this one, it stays.
  const isOnTop = usePathname() === '/sign-in';

  useLateReturn();
  useEffect(() => {
    if (!isLoggedIn || !isOnTop) return;
    void navigateWhenOpen(actor, landingRoute(actor.getSnapshot().context.initialRoute));
  }, [isLoggedIn, isOnTop, actor]);

  return showsSignIn ? <SignIn /> : <LoadingFallbackScreen />;
}

/**
 * The sign-in page leads back to this route. Usually the app waits for that. When the resident had left the
 * page first, the app takes up the sign-in here.
 */
function useLateReturn() {
  const actor = AuthContext.useActorRef();
  const canSignIn = AuthContext.useSelector(
    (snapshot) => isAwaitingSignInSelector(snapshot) && isSignInReadySelector(snapshot),
  );
  const answer = useLocalSearchParams<{ state?: string }>();
  const returned = answer.state && `${signInRedirectUri()}?${new URLSearchParams(answer)}`;
  // In a browser, the sign-in page has a window of its own, which this closes.
  const isHandedOver = useRef(false);

  useEffect(() => {
    isHandedOver.current = maybeCompleteAuthSession().type === 'success';
  }, []);
  useEffect(() => {
    if (!returned || !canSignIn || isHandedOver.current) return;
    if (getUnfinishedSignIn()?.state === answer.state) actor.send({ type: 'SIGN_IN', returned });
  }, [returned, canSignIn, answer.state, actor]);
}
