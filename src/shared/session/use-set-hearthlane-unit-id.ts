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

/** What links have brought. Each one's parameters are an object of their own, also on the same screen. */
const obeyed = new WeakSet<object>();
/** Screens that are still losing the parameter, by key: it may come back to them in a new object. */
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
    // The app's frame still has what stood in the path of the first screen, and names it for all others.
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
    // A screen that has only just opened forgets what it is told: it is told again until it has heard.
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
