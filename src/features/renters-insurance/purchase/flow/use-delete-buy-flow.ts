import { randomUUID } from 'expo-crypto';
import { endOf } from '@/shared/outbox/parcels';
import { useSendOnce } from '@/shared/outbox/use-send-once';
import { buyFlowSaving } from './buy-flow-record';
import { BuyFlowErrorSource, readErrorData } from './error-event';
import {
  useCreateBuyFlowErrorEvent,
  useFailWithErrorPage,
} from './use-create-buy-flow-error-event';

type Options = {
  /** The policy is bought, so a failed deletion is only reported and shows no error page. */
  isFinished?: boolean;
};

/** Deletes the saved purchase once all earlier requests are answered. Resolves to whether it is deleted. */
export function useDeleteBuyFlow({ isFinished = false }: Options = {}) {
  const { send, discard } = useSendOnce(buyFlowSaving);
  const tellError = useCreateBuyFlowErrorEvent();
  const fail = useFailWithErrorPage();

  return async () => {
    const id = randomUUID();
    send(null, id);
    const { status, error } = (await endOf(id)) ?? {};
    if (status !== 'failed' || !error) return true;
    const source = BuyFlowErrorSource.DeleteBuyFlow;
    if (isFinished) {
      void tellError(source, readErrorData(error));
    } else {
      discard(id);
      fail(source, 'delete buy flow', error);
    }
    return false;
  };
}
