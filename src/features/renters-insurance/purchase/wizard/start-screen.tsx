import { useRouter } from 'expo-router';
import { useReferrer } from '../../coverage/use-visit';
import { useBuyFlowStore } from '../buy-flow-store';
import { useBuyFlow } from '../flow/buy-flow-provider';
import { useIsSingleStep } from '../../coverage/use-is-single-step';
import { useRedirectOnce } from '../flow/use-redirect-once';
import { routeOf, stepsUpTo } from '../flow/steps';

/** Opens the step that was saved last, with the earlier ones below it for "Back". */
export function StartScreen() {
  const router = useRouter();
  const ref = useReferrer();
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
  useRedirectOnce(isKnown ? () => lead(savedStep) : undefined);
  return null;
}
