import { useState } from 'react';
import { AuthContext } from '@/shared/session/auth-context';
import { isAwaitingSignInSelector, isLoggedInSelector } from '@/shared/session/selectors';

/**
 * True from the moment when the session first waits for sign-in or has a home to show. It stays true:
 * whatever the session does later, the navigator stays and its guards decide what shows.
 */
export function useIsAuthReady(): boolean {
  const isAwaitingSignIn = AuthContext.useSelector(isAwaitingSignInSelector);
  const isLoggedIn = AuthContext.useSelector(isLoggedInSelector);
  const [isReady, setIsReady] = useState(false);
  if (!isReady && (isAwaitingSignIn || isLoggedIn)) setIsReady(true);
  return isReady;
}
