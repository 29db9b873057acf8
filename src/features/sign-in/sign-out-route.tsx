import { useRouter } from 'expo-router';
import { useWhen } from '@/shared/hooks/use-when';
import { useNavigationEffect } from '@/shared/navigation/use-navigation-effect';
import { LoadingSpinner } from '@/shared/page/loading-spinner';
import { AuthContext } from '@/shared/session/auth-context';
import { isSignedOutSelector } from '@/shared/session/selectors';
import { askToSignOut } from './ask-to-sign-out';

export function SignOut() {
  const router = useRouter();
  const isSignedOut = AuthContext.useSelector(isSignedOutSelector);

  useNavigationEffect(() => {
    void askToSignOut({ isByLink: true }).then((isLeaving) => isLeaving || router.replace('/'));
  });
  useWhen(isSignedOut, () => router.replace('/sign-in'));

  return <LoadingSpinner />;
}
