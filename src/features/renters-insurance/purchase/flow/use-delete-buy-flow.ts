import { useCallback } from 'react';
import { BuyFlowErrorSource, readErrorData } from './error-event';
import {
  useCreateBuyFlowErrorEvent,
  useFailWithErrorPage,
} from './use-create-buy-flow-error-event';
import { usePurchaseRecord } from './use-purchase-record';

type Options = {
  /** The policy is bought: then nobody is shown an error page for want of tidiness. */
  isFinished?: boolean;
};

/** Deletes what was saved of the purchase, after all that is on its way. Gives whether it is gone. */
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
