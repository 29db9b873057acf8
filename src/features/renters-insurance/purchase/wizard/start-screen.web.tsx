import { useRouter } from 'expo-router';
import { useBuyFlow } from '../flow/buy-flow-provider';
import { useRedirectOnce } from '../flow/use-redirect-once';
import { routeOf, stepsUpTo } from '../flow/steps';

/** Opens the step that was saved last. In a browser, "Back" uses the browser's own history. */
export function StartScreen() {
  const router = useRouter();
  const [buyFlow] = useBuyFlow();
  const step = buyFlow && stepsUpTo(buyFlow.stepName).at(-1);
  useRedirectOnce(step ? () => router.replace(routeOf(step)) : undefined);
  return null;
}
