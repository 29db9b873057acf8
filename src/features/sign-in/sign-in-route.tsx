import { usePathname } from 'expo-router';
import { maybeCompleteAuthSession } from 'expo-web-browser';
import { useEffect } from 'react';
import { navigateWhenOpen } from '@/shared/navigation/navigate-when-open';
import { LoadingFallbackScreen } from '@/shared/page/loading-fallback-screen';
import { AuthContext } from '@/shared/session/auth-context';
import { landingRoute } from '@/shared/session/landing-route';
import { isLoggedInSelector, shouldShowSignInSelector } from '@/shared/session/selectors';
import { SignIn } from './sign-in-screen';

/** Gives way to the app as soon as somebody is signed in, also when the session resumed by itself. */
export function SignInRoute() {
  const actor = AuthContext.useActorRef();
  const showsSignIn = AuthContext.useSelector(shouldShowSignInSelector);
  const isLoggedIn = AuthContext.useSelector(isLoggedInSelector);
  // A page that was opened from here is left in peace.
  const isOnTop = usePathname() === '/sign-in';

  // In a browser the identity service sends its window here, and this closes it.
  useEffect(() => void maybeCompleteAuthSession(), []);
  useEffect(() => {
    if (!isLoggedIn || !isOnTop) return;
    navigateWhenOpen(actor, landingRoute(actor.getSnapshot().context.initialRoute));
  }, [isLoggedIn, isOnTop, actor]);

  return showsSignIn ? <SignIn /> : <LoadingFallbackScreen />;
}
