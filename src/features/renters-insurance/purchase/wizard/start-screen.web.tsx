import { useRouter } from 'expo-router';
import { useCallback } from 'react';
import { useFocusEffect } from '@/shared/navigation/use-focus-effect';
import { LoadingSpinner } from '@/shared/page/loading-spinner';
import { useBuyFlow } from '../flow/buy-flow-provider';
import { routeOf, stepsUpTo } from './steps';

/** Takes the purchase up where it was left. A browser's history holds what was there before. */
export function StartScreen() {
  const router = useRouter();
  const [buyFlow] = useBuyFlow();
  const step = buyFlow && stepsUpTo(buyFlow.stepName).at(-1);

  useFocusEffect(
    useCallback(() => {
      if (step) router.replace(routeOf(step));
    }, [router, step]),
  );
  return <LoadingSpinner />;
}
