import { useRouter, type Href } from 'expo-router';
import { useSingleRun } from '@/shared/hooks/use-single-run';
import { useFocusEffect } from '@/shared/navigation/use-focus-effect';
import { LoadingInsurancePage } from '../../coverage/insurance-page';
import { useBind } from '../payment/use-bind';
import { useBuyFlow } from '../flow/buy-flow-provider';
import { useDeleteBuyFlow } from '../flow/use-delete-buy-flow';
import { useIsSingleStep } from '../../coverage/use-is-single-step';
import { useRedirectOnce } from '../flow/use-redirect-once';

/**
 * Leads to the start of this home's way to buy. When a purchase came through that the resident hasn't heard
 * of, its confirmation opens instead.
 */
export function BuyFlowEntryScreen() {
  const router = useRouter();
  const [buyFlow] = useBuyFlow();
  const isSingleStep = useIsSingleStep();
  const { isSending } = useBind({ isSilentOnFailure: true });
  const isKnown = buyFlow && isSingleStep !== null && !isSending;
  const schemaName = isSingleStep ? 'single-step' : buyFlow?.schemaName;
  const start = `/renters-insurance/buy/${schemaName}/start` as Href;
  useRedirectOnce(isKnown ? () => router.replace(start) : undefined);
  return <LoadingInsurancePage />;
}

/** A purchase that was saved for a flow that the app no longer has begins anew. */
export function UnknownBuyFlowScreen() {
  const router = useRouter();
  const [, reload] = useBuyFlow();
  const deleteBuyFlow = useDeleteBuyFlow();
  const { run } = useSingleRun(async () => {
    if (!(await deleteBuyFlow())) return;
    router.replace('/renters-insurance/buy');
    reload();
  });
  useFocusEffect(() => void run(), [run]);
  return <LoadingInsurancePage />;
}
