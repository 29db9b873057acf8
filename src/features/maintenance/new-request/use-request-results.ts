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
    const { id, status, answer, isTold } = parcel;
    if (status === 'arrived') {
      const owner = { userId, residencyId };
      // It isn't what the resident wants any more: the next intake goes on with what they have changed.
      if (isOutdated(owner, parcel)) return;
      forgetRequest(owner);
      onArrived(answer as CreatedRequest);
    } else if (status === 'failed' && !isTold) {
      change(id, { isTold: true });
      onFailed({ mayHaveArrived: mayHaveArrived(parcel) });
    }
  });
  useEffect(() => {
    if (isFocused) for (const parcel of parcels) hearOf(parcel);
  }, [isFocused, parcels]);
}
