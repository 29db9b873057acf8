import { useLocalSearchParams, useRouter } from 'expo-router';
import { useCallback } from 'react';
import { useFocusEffect } from '@/shared/navigation/use-focus-effect';
import { LoadingSpinner } from '@/shared/page/loading-spinner';
import { useBuyFlowStore } from '../buy-flow-store';
import { useBuyFlow } from '../flow/buy-flow-provider';
import { useIsSingleStep } from '../flow/use-is-single-step';
import { routeOf, stepsUpTo } from './steps';

/** Takes the purchase up where it was left, with the earlier steps below: "Back" leads through them. */
export function StartScreen() {
  const router = useRouter();
  const ref = [useLocalSearchParams().ref].flat()[0] ?? '';
  const [buyFlow] = useBuyFlow();
  const isSingleStep = useIsSingleStep();
  const savedStep = buyFlow?.stepName;

  useFocusEffect(
    useCallback(() => {
      if (savedStep === undefined || isSingleStep === null) return;
      if (isSingleStep) return router.replace('/renters-insurance/buy/single-step/start');
      useBuyFlowStore.getState().setReferrer(ref);
      const [first, ...others] = stepsUpTo(savedStep);
      if (first) router.replace(routeOf(first));
      for (const step of others) router.push(routeOf(step));
    }, [router, ref, savedStep, isSingleStep]),
  );
  return <LoadingSpinner />;
}
