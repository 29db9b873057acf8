import { useRouter } from 'expo-router';
import { useEffect } from 'react';
import { useNavigationEffect } from '@/shared/navigation/use-navigation-effect';
import { LoadingSpinner } from '@/shared/page/loading-spinner';
import { AuthContext } from '@/shared/session/auth-context';
import { isSignedOutSelector } from '@/shared/session/selectors';
import { askToSignOut } from './ask-to-sign-out';

export function SignOut() {
  const router = useRouter();
  const isSignedOut = AuthContext.useSelector(isSignedOutSelector);

  useNavigationEffect(() => {
    void askToSignOut().then((isLeaving) => isLeaving || router.replace('/'));
  });
  useEffect(() => {
    if (isSignedOut) router.replace('/sign-in');
  }, [isSignedOut, router]);

  return <LoadingSpinner />;
}
