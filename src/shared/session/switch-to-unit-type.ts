import { Datadog } from '@/shared/monitoring/datadog';
import type { AuthActor } from './auth-types';
import { currentUnitSelector, isLoggedInSelector } from './selectors';
import { pickUnitForType, type UnitRequest } from './units';

/** Opens a unit of the kind that a link or a notification is about. */
export function switchToUnitType(unitType: UnitRequest, actor: AuthActor) {
  const snapshot = actor.getSnapshot();
  const current = currentUnitSelector(snapshot);
  if (!isLoggedInSelector(snapshot) || !current) return;

  const pick = pickUnitForType(unitType, current.uuid, snapshot.context.units);
  if (!pick) Datadog.logWarn('Auth: No unit to switch to, skipping', { unitType });
  else if (pick.uuid !== current.uuid) actor.send({ type: 'SET_UNIT', uuid: pick.uuid });
}
