import { useEffect } from 'react';
import { useClient } from 'urql';
import { onReconnect } from '@/shared/platform/connection';
import { useResidencyId, useUserInfo } from '@/shared/session/session-hooks';
import { lookAfter } from './outbox';
import { allParcels } from './parcels';
import type { AnySending } from './sending';
import type { SendingName } from './sending-names';

/** By its name, what gives a kind of thing that residents send. It loads when one is left of an earlier visit. */
type Sendings = Record<SendingName, () => AnySending>;

let sendings: Partial<Sendings> = {};

/** The features' kinds come from `start-up`. */
export const provideSendings = (all: Sendings) => {
  sendings = all;
};

/**
 * Finds out what became of all that was under way when the app ended, whichever screen the resident opens
 * first: a list may show what has gone by now, and has no place that asks.
 */
export function useResumeOutbox() {
  const client = useClient();
  const residencyId = useResidencyId();
  const userId = useUserInfo()?.userId;
  useEffect(() => {
    const home = `${[userId, residencyId].join('/')}/`;
    const look = () => {
      const left = allParcels().filter(
        ({ scope, status }) => status !== 'arrived' && scope.startsWith(home),
      );
      for (const scope of new Set(left.map((parcel) => parcel.scope))) {
        const [name] = scope.slice(home.length).split('/');
        // An earlier version of the app may have sent what this one doesn't know.
        const sending = sendings[name as SendingName]?.();
        if (sending) void lookAfter(sending, scope, { client, residencyId });
      }
    };
    look();
    return onReconnect(look);
  }, [client, residencyId, userId]);
}
