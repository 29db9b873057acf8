import { useIsFocused } from 'expo-router';
import { useEffect, useEffectEvent } from 'react';
import { change, mayHaveArrived, type Parcel } from '@/shared/outbox/parcels';
import { useParcels } from '@/shared/outbox/use-send-once';
import { requestSending, type CreatedRequest } from './request-sending';
import { forgetRequest } from './unfinished-request';

type Ends = {
  onArrived: (request: CreatedRequest) => void;
  onFailed: (failure: { mayHaveArrived: boolean }) => void;
};

/** Tells in the lists how the last request has ended, also when its intake was closed before that. */
export function useRequestResults({ onArrived, onFailed }: Ends) {
  const isFocused = useIsFocused();
  const { scope, parcels } = useParcels(requestSending, '');

  const hearOf = useEffectEvent((parcel: Parcel) => {
    if (parcel.status === 'arrived') {
      forgetRequest(scope);
      onArrived(parcel.answer as CreatedRequest);
    } else if (parcel.status === 'failed' && !parcel.isTold) {
      change(parcel.id, { isTold: true });
      onFailed({ mayHaveArrived: mayHaveArrived(parcel) });
    }
  });
  useEffect(() => {
    if (isFocused) for (const parcel of parcels) hearOf(parcel);
  }, [isFocused, parcels]);
}
