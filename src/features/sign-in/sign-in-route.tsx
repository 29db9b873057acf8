import { maybeCompleteAuthSession } from 'expo-web-browser';
import { useEffect } from 'react';
import { navigateWhenOpen } from '@/shared/navigation/navigate-when-open';
import { LoadingFallbackScreen } from '@/shared/page/loading-fallback-screen';
import { useIsFocused } from '@/shared/page/use-is-focused';
import { AuthContext } from '@/shared/session/auth-context';
import { landingRoute } from '@/shared/session/landing-route';
import { isLoggedInSelector, shouldShowSignInSelector } from '@/shared/session/selectors';
import { SignIn } from './sign-in-screen';

/** Gives way to the app as soon as somebody is signed in, also when the session resumed by itself. */
export function SignInRoute() {
  const actor = AuthContext.useActorRef();
  const showsSignIn = AuthContext.useSelector(shouldShowSignInSelector);
  const isLoggedIn = AuthContext.useSelector(isLoggedInSelector);
  const isFocused = useIsFocused();

  // In a browser the identity service sends its window here, and this closes it.
  useEffect(() => void maybeCompleteAuthSession(), []);
  useEffect(() => {
    if (!isLoggedIn || !isFocused) return;
    navigateWhenOpen(actor, landingRoute(actor.getSnapshot().context.initialRoute));
  }, [isLoggedIn, isFocused, actor]);

  return showsSignIn ? <SignIn /> : <LoadingFallbackScreen />;
}
