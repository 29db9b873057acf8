import { useIsFocused } from 'expo-router';
import { useCallback, useEffect, useEffectEvent } from 'react';
import { useClient } from 'urql';
import { useStore } from 'zustand';
import { useShallow } from 'zustand/react/shallow';
import { useFocusEffect } from '@/shared/navigation/use-focus-effect';
import { lookAfter, outboxStore, remove, type Parcel } from '@/shared/outbox/outbox';
import { onReconnect } from '@/shared/platform/connection';
import { useResidencyId, useUserInfo } from '@/shared/session/session-hooks';
import { forgetRequest, isKept, isUnsent } from './kept-description';
import {
  awaitEnd,
  requestSending,
  scopeOf,
  tellFailure,
  type CreatedRequest,
} from './request-sending';

type Ends = { onArrived: (request: CreatedRequest) => void; onFailed: () => void };

/** Tells whoever has closed the intake while it was sending how that ended. */
export function useHearOfRequests({ onArrived, onFailed }: Ends) {
  const client = useClient();
  const residencyId = useResidencyId();
  const userId = useUserInfo()?.userId;
  const isFocused = useIsFocused();
  const scopes = scopeOf({ userId, residencyId });
  const sent = useStore(
    outboxStore(),
    useShallow(({ parcels }) => parcels.filter(({ scope }) => scope.startsWith(scopes))),
  );

  const follow = useCallback(() => {
    const look = () => {
      for (const { scope } of outboxStore().getState().parcels) {
        if (scope.startsWith(scopes))
          void lookAfter(requestSending, scope, { client, residencyId });
      }
    };
    look();
    return onReconnect(look);
  }, [scopes, client, residencyId]);
  useFocusEffect(follow);

  const hearOf = useEffectEvent((parcel: Parcel) => {
    const owner = { userId, residencyId };
    const description = parcel.scope.slice(scopes.length);
    if (parcel.status === 'sending') return awaitEnd(parcel);
    if (parcel.status === 'arrived') {
      forgetRequest(owner, description);
      return onArrived(parcel.answer as CreatedRequest);
    }
    if (tellFailure(parcel)) onFailed();
    // It may still come, until the next intake begins with its description or another one.
    if (isUnsent(parcel) && !isKept(owner, description)) remove(parcel.id);
  });
  useEffect(() => {
    if (isFocused) for (const parcel of sent) hearOf(parcel);
  }, [isFocused, sent]);
}
