import { useCallback } from 'react';
import { useClient } from 'urql';
import { useResidencyId, useUserInfo } from '@/shared/session/session-hooks';
import { purchaseRecord } from './purchase-record';

/** Gives the record of the purchase in the selected home. */
export function usePurchaseRecord() {
  const client = useClient();
  const residencyId = useResidencyId();
  const userId = useUserInfo()?.userId;
  return useCallback(
    () => purchaseRecord(`${userId}/${residencyId}`, { client, residencyId }),
    [client, residencyId, userId],
  );
}
