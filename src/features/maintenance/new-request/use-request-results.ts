import { useIsFocused } from 'expo-router';
import { useEffect, useEffectEvent } from 'react';
import { change, mayHaveArrived, type Parcel } from '@/shared/outbox/parcels';
import { useParcels } from '@/shared/outbox/use-send-once';
import { useResidencyId, useUserInfo } from '@/shared/session/session-hooks';
import { forgetRequest } from './unfinished-request';
import { isOutdated, requestSending, type CreatedRequest } from './request-sending';

type Ends = {
  onArrived: (request: CreatedRequest) => void;
  onFailed: (failure: { mayHaveArrived: boolean }) => void;
};

/** Tells whoever has closed the intake while it was sending how that ended. */
export function useRequestResults({ onArrived, onFailed }: Ends) {
  const residencyId = useResidencyId();
  const userId = useUserInfo()?.userId;
  const isFocused = useIsFocused();
  const { parcels } = useParcels(requestSending, '');

  const hearOf = useEffectEvent((parcel: Parcel) => {
    const { id, status, answer, isTold, sender } = parcel;
    const owner = { userId, residencyId };
    // While another press waits for it, it belongs to that.
    if (status === 'arrived' && !sender && !isOutdated(owner, parcel)) {
      forgetRequest(owner);
      onArrived(answer as CreatedRequest);
    } else if (status !== 'sending' && !sender && !isTold) {
      // When an outdated one has arrived, what hasn't is its correction: the next intake goes on with that.
      change(id, { isTold: true });
      onFailed({ mayHaveArrived: mayHaveArrived(parcel) });
    }
  });
  useEffect(() => {
    if (isFocused) for (const parcel of parcels) hearOf(parcel);
  }, [isFocused, parcels]);
}
