import {
  useGlobalSearchParams,
  useNavigationContainerRef,
  useRouter,
  useSegments,
} from 'expo-router';
import { useEffect } from 'react';
import { Datadog } from '@/shared/monitoring/datadog';
import { AuthContext } from './auth-context';
import { useCombinedUnits } from './session-hooks';

type Parameters = { residencyId?: unknown };

/** The parameters of links that were followed. Each link brings a new object, also on the same screen. */
const obeyed = new WeakSet<object>();
/** The screens whose parameter is being taken off, by key: meanwhile it may come back in a new object. */
const losing = new Map<string, string>();

/**
 * Opens the unit that a link names with "?residencyId=", once: what the resident chooses afterwards holds,
 * also when they come back to the screen that the link opened. Takes the parameter off the route.
 */
export function useSetHearthlaneUnitId() {
  const actor = AuthContext.useActorRef();
  const units = useCombinedUnits();
  const router = useRouter();
  const navigation = useNavigationContainerRef();
  const parameter = useGlobalSearchParams().residencyId;
  // Some screens have a parameter of this name in their path; it chooses nothing.
  const isInPath = (useSegments() as string[]).includes('[residencyId]');
  const uuid = isInPath ? undefined : [parameter].flat()[0];

  useEffect(() => {
    const currentRoute = () =>
      navigation.getCurrentRoute() as { key: string; params?: Parameters } | undefined;
    const route = currentRoute();
    if (!uuid || !route?.params || obeyed.has(route.params)) return;
    // The app's frame keeps the parameter of the first screen's path, also when other screens are open.
    if ([route.params.residencyId].flat()[0] !== uuid) return;
    obeyed.add(route.params);
    if (losing.get(route.key) === uuid) return;
    losing.set(route.key, uuid);
    if (units.some((unit) => unit.uuid === uuid)) {
      actor.send({ type: 'SET_UNIT', uuid });
    } else {
      Datadog.logWarn(
        'Auth: Residency ID provided by the query param is not accessible by the current user',
        { residencyId: uuid },
      );
    }
    // A screen that has only just opened loses the change, so it is repeated until the parameter is gone.
    const takeOff = () => {
      const now = currentRoute();
      if (now?.key !== route.key || now.params?.residencyId !== uuid) {
        losing.delete(route.key);
        return;
      }
      router.setParams({ residencyId: undefined });
      setTimeout(takeOff, 200);
    };
    setTimeout(takeOff);
  }, [uuid, units, actor, router, navigation]);
}
