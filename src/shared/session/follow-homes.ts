import { usePathname } from 'expo-router';
import { useEffect, useEffectEvent } from 'react';
import { useClient } from 'urql';
import { onUnseenChange } from '@/shared/api/unseen-change';
import { onReturn } from '@/shared/hooks/on-return';
import { AuthContext } from './auth-context';
import { getUnits } from './fetch-units';
import { unitsSelector } from './selectors';
import { keepOpenHome, type Unit } from './units';

/**
 * The session asks once who lives where. Phones keep an app for days, and a new home shows without a new start.
 * It is a component because it alone is drawn anew with each new path.
 */
export function FollowHomes() {
  const client = useClient();
  const actor = AuthContext.useActorRef();
  const path = usePathname();
  const take = useEffectEvent((units: Unit[], known: Unit[]) => {
    const now = unitsSelector(actor.getSnapshot());
    // Somebody has moved in meanwhile, or signed out: the answer is older than that.
    if (now.units !== known) return;
    const kept = keepOpenHome(units, now, path);
    if (JSON.stringify(kept) !== JSON.stringify(known)) {
      actor.send({ type: 'OVERRIDE_UNITS', units: kept });
    }
  });
  useEffect(() => {
    const look = async () => {
      const { units: known } = unitsSelector(actor.getSnapshot());
      const { units } = await getUnits(client);
      take(units, known);
    };
    // Without an answer, the homes stay as they are known.
    const lookIfPossible = () => void look().catch(() => {});
    const stops = [onReturn(lookIfPossible), onUnseenChange(lookIfPossible)];
    return () => stops.forEach((stop) => stop());
  }, [client, actor]);
  return null;
}
