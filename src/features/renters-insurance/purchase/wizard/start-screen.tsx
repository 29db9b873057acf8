import { useLocalSearchParams, useRouter } from 'expo-router';
import { LoadingSpinner } from '@/shared/page/loading-spinner';
import { useBuyFlowStore } from '../buy-flow-store';
import { useBuyFlow } from '../flow/buy-flow-provider';
import { useIsSingleStep } from '../flow/use-is-single-step';
import { useLeadOn } from '../flow/use-lead-on';
import { routeOf, stepsUpTo } from './steps';

/** Takes the purchase up where it was left, with the earlier steps below: "Back" leads through them. */
export function StartScreen() {
  const router = useRouter();
  const ref = [useLocalSearchParams().ref].flat()[0] ?? '';
  const [buyFlow] = useBuyFlow();
  const isSingleStep = useIsSingleStep();
  const savedStep = buyFlow?.stepName;

  const lead = (step: string) => {
    if (isSingleStep) return router.replace('/renters-insurance/buy/single-step/start');
    useBuyFlowStore.getState().setReferrer(ref);
    const [first, ...others] = stepsUpTo(step);
    if (first) router.replace(routeOf(first));
    for (const other of others) router.push(routeOf(other));
  };
  const isKnown = savedStep !== undefined && isSingleStep !== null;
  useLeadOn(isKnown ? () => lead(savedStep) : undefined);
  return <LoadingSpinner />;
}
