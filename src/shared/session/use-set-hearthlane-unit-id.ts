import { useGlobalSearchParams, useRouter, useSegments } from 'expo-router';
import { useEffect } from 'react';
import { Datadog } from '@/shared/monitoring/datadog';
import { AuthContext } from './auth-context';
import { useCombinedUnits } from './session-hooks';

/** Opens the unit that a link names with "?residencyId=", and takes the parameter off the route. */
export function useSetHearthlaneUnitId() {
  const actor = AuthContext.useActorRef();
  const units = useCombinedUnits();
  const router = useRouter();
  const parameter = useGlobalSearchParams().residencyId;
  // Some screens have a parameter of this name in their path; it chooses nothing.
  const isInPath = (useSegments() as string[]).includes('[residencyId]');
  const uuid = isInPath ? undefined : [parameter].flat()[0];

  useEffect(() => {
    if (!uuid) return;
    if (units.some((unit) => unit.uuid === uuid)) {
      actor.send({ type: 'SET_UNIT', uuid });
    } else {
      Datadog.logWarn(
        'Auth: Residency ID provided by the query param is not accessible by the current user',
        { residencyId: uuid },
      );
    }
    router.setParams({ residencyId: undefined });
  }, [uuid, units, actor, router]);
}
