import { useIsFocused } from 'expo-router';
import { useEffect, useEffectEvent } from 'react';
import { useResidencyId } from '@/shared/session/session-hooks';
import { useReferrer } from '../../coverage/use-visit';
import { isFinished, type BuyFlowStepName } from '../purchase-names';
import { useForgetPurchase } from '../payment/use-bind';
import { useBuyFlowForm } from '../flow/buy-flow-form';
import { toAnswers } from '../flow/saved-answers';
import { useDeleteBuyFlow } from '../flow/use-delete-buy-flow';
import { usePurchaseRecord } from '../flow/use-purchase-record';

/**
 * Saves the purchase whenever a step opens, so that it can be continued there. Once the policy is bought,
 * deletes it, so that the next visit doesn't offer to continue.
 */
export function useEnterBuyFlow(stepName: BuyFlowStepName) {
  const { handleSubmit } = useBuyFlowForm();
  const record = usePurchaseRecord();
  const removeFinished = useDeleteBuyFlow({ isFinished: true });
  const forgetPurchase = useForgetPurchase();
  const isFocused = useIsFocused();
  const residencyId = useResidencyId();
  // Sent here to see a policy on file: nothing was bought now, so nothing is saved or deleted.
  const isOnFile = useReferrer() === 'onboarding-redirect';

  const enter = useEffectEvent(async () => {
    await handleSubmit((values) => {
      if (!isOnFile) void record().save(toAnswers(values, stepName));
    })();
    if (!isOnFile && isFinished(stepName) && (await removeFinished())) forgetPurchase();
  });
  useEffect(() => {
    if (isFocused) void enter();
  }, [isFocused, stepName, isOnFile, residencyId]);
}
