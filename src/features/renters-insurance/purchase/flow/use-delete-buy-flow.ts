import { useCallback } from 'react';
import { BuyFlowErrorSource, readErrorData } from './error-event';
import {
  useCreateBuyFlowErrorEvent,
  useFailWithErrorPage,
} from './use-create-buy-flow-error-event';
import { usePurchaseRecord } from './use-purchase-record';

type Options = {
  /** The policy is bought, so a failed deletion is only reported and shows no error page. */
  isFinished?: boolean;
};

/** Deletes the saved purchase once all earlier requests are answered. Resolves to whether it is deleted. */
export function useDeleteBuyFlow({ isFinished = false }: Options = {}) {
  const record = usePurchaseRecord();
  const tellError = useCreateBuyFlowErrorEvent();
  const fail = useFailWithErrorPage();

  return useCallback(async () => {
    const outcome = await record().remove({ isFinished });
    if (outcome.is === 'arrived') return true;
    const source = BuyFlowErrorSource.DeleteBuyFlow;
    if (isFinished) void tellError(source, readErrorData(outcome.error));
    else fail(source, 'delete buy flow', outcome.error);
    return false;
  }, [record, isFinished, tellError, fail]);
}
