import { useEffect } from 'react';
import { useClient } from 'urql';
import { onReconnect } from '@/shared/platform/connection';
import { useUserInfo } from '@/shared/session/session-hooks';
import { lookAfter } from './outbox';
import { allParcels, outboxStore } from './parcels';
import type { AnySending } from './sending';
import type { SendingName } from './sending-names';

/**
 * For each name a function that gives its sending: it loads only when something of the kind is left from
 * before.
 */
type Sendings = Record<SendingName, () => AnySending>;

let sendings: Partial<Sendings> = {};

/** The features' kinds come from `start-up`. */
export const provideSendings = (all: Sendings) => {
  sendings = all;
  // Reads what is under way. Without a network, residents can sign out before any screen has asked for that,
  // and then it has to be known what they have sent.
  outboxStore();
};

/**
 * When the app ended while something was under way, this finds out at the next start what became of it. Lists
 * don't ask for that themselves, and would go on showing what is gone.
 */
export function useResumeOutbox() {
  const client = useClient();
  const userId = useUserInfo()?.userId;
  useEffect(() => {
    const look = () => {
      const left = allParcels().filter(({ status }) => status !== 'arrived');
      for (const scope of new Set(left.map((parcel) => parcel.scope))) {
        const [owner, residencyId = '', name] = scope.split('/');
        // An earlier version of the app may have sent what this one doesn't know.
        const sending = owner === userId && sendings[name as SendingName]?.();
        if (sending) void lookAfter(sending, scope, { client, residencyId });
      }
    };
    look();
    return onReconnect(look);
  }, [client, userId]);
}
