import { randomUUID } from 'expo-crypto';
import { useIsFocused } from 'expo-router';
import { useEffect, useEffectEvent } from 'react';
import { endOf } from '@/shared/outbox/parcels';
import { useSendOnce } from '@/shared/outbox/use-send-once';
import { useResidencyId } from '@/shared/session/session-hooks';
import { useReferrer } from '../../coverage/use-visit';
import { isFinished, type BuyFlowStepName } from '../purchase-names';
import { useForgetPurchase } from '../payment/use-bind';
import { useBuyFlowForm } from '../flow/buy-flow-form';
import { buyFlowSaving } from '../flow/buy-flow-record';
import { toAnswers } from '../flow/saved-answers';
import { useDeleteBuyFlow } from '../flow/use-delete-buy-flow';

/**
 * Saves the purchase whenever a step opens, so that it can be continued there. Once the policy is bought,
 * deletes it, so that the next visit doesn't offer to continue.
 */
export function useEnterBuyFlow(stepName: BuyFlowStepName) {
  const { handleSubmit } = useBuyFlowForm();
  const { send } = useSendOnce(buyFlowSaving);
  const removeFinished = useDeleteBuyFlow({ isFinished: true });
  const forgetPurchase = useForgetPurchase();
  const isFocused = useIsFocused();
  const residencyId = useResidencyId();
  // Sent here to see a policy on file: nothing was bought now, so nothing is saved or deleted.
  const isOnFile = useReferrer() === 'onboarding-redirect';

  const enter = useEffectEvent(async () => {
    await handleSubmit((values) => {
      if (isOnFile) return undefined;
      const id = randomUUID();
      send(toAnswers(values, stepName), id);
      return endOf(id);
    })();
    if (!isOnFile && isFinished(stepName) && (await removeFinished())) forgetPurchase();
  });
  useEffect(() => {
    if (isFocused) void enter();
  }, [isFocused, stepName, isOnFile, residencyId]);
}
