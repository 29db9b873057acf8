import { useRouter } from 'expo-router';
import { LoadingSpinner } from '@/shared/page/loading-spinner';
import { useBuyFlow } from '../flow/buy-flow-provider';
import { useRedirectOnce } from '../flow/use-redirect-once';
import { routeOf, stepsUpTo } from './steps';

/** Takes the purchase up where it was left. A browser's history holds what was there before. */
export function StartScreen() {
  const router = useRouter();
  const [buyFlow] = useBuyFlow();
  const step = buyFlow && stepsUpTo(buyFlow.stepName).at(-1);
  useRedirectOnce(step ? () => router.replace(routeOf(step)) : undefined);
  return <LoadingSpinner />;
}
