import { useCallback } from 'react';
import { ProblemError } from '@/shared/api/read-answer';
import { RentersInsuranceError } from '@/shared/errors/errors';
import { useThrowToErrorBoundary } from '@/shared/errors/use-throw-to-error-boundary';
import { BuyFlowErrorSource, readErrorData } from './error-event';
import { useCreateBuyFlowErrorEvent } from './use-create-buy-flow-error-event';
import { usePurchaseRecord } from './use-purchase-record';

type Options = {
  /** The policy is bought: then nobody is shown an error page for want of tidiness. */
  isFinished?: boolean;
};

/** Deletes what was saved of the purchase, after all that is on its way. Gives whether it is gone. */
export function useDeleteBuyFlow({ isFinished = false }: Options = {}) {
  const record = usePurchaseRecord();
  const tellError = useCreateBuyFlowErrorEvent();
  const { throwToErrorBoundary } = useThrowToErrorBoundary();

  return useCallback(async () => {
    const outcome = await record().remove({ isFinished });
    if (outcome.is === 'arrived') return true;
    const { error: cause } = outcome;
    void tellError(BuyFlowErrorSource.DeleteBuyFlow, readErrorData(cause));
    const reason =
      cause instanceof ProblemError ? `problem: ${cause.problem.__typename}` : 'error:';
    if (!isFinished) {
      const message = `renters insurance delete buy flow ${reason}`;
      throwToErrorBoundary(new RentersInsuranceError(message, { cause }));
    }
    return false;
  }, [record, isFinished, tellError, throwToErrorBoundary]);
}
