import { useRouter } from 'expo-router';
import { useEffect } from 'react';
import { useNavigationEffect } from '@/shared/navigation/use-navigation-effect';
import { LoadingSpinner } from '@/shared/page/loading-spinner';
import { AuthContext } from '@/shared/session/auth-context';
import { finishHearthlaneLogoutAfterResideskLogout } from '@/shared/session/logout';
import { isSignedOutSelector } from '@/shared/session/selectors';

/** Ends what began with a sign-out in the web portal. */
export function SignOut() {
  const router = useRouter();
  const isSignedOut = AuthContext.useSelector(isSignedOutSelector);

  useNavigationEffect(() => finishHearthlaneLogoutAfterResideskLogout());
  useEffect(() => {
    if (isSignedOut) router.replace('/sign-in');
  }, [isSignedOut, router]);

  return <LoadingSpinner />;
}
