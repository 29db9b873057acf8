import type { Href } from 'expo-router';
import { waitFor } from 'xstate';
import { navigateWhenOpen } from '@/shared/navigation/navigate-when-open';
import { authActor } from '@/shared/session/auth-actor';
import { getAccessToken } from '@/shared/session/get-access-token';
import {
  isAwaitingSignInSelector,
  isLoggedInSelector,
  unitTypeSelector,
} from '@/shared/session/selectors';
import { switchToUnitType } from '@/shared/session/switch-to-unit-type';
import { isMistakenAtStart, unitRequestOf } from '@/shared/session/units';
import { isStillAwaited, newestLink, pathOf, untilLeft } from './late-links';

/**
 * Selects a home that has the route. When the resident has to sign in first, they land on the route
 * afterwards. `isOpening`: the app hasn't drawn anything yet. `portalPage` chooses the home when the route
 * names no page.
 */
export async function prepareAuth(route: string, isOpening: boolean, portalPage?: string) {
  const isAwaited = isStillAwaited(route);
  const link = newestLink();
  const noteRoute = () => authActor.send({ type: 'UPDATE_INITIAL_ROUTE', initialRoute: route });
  noteRoute();
  const drawsLater = isOpening && isLoggedInSelector(authActor.getSnapshot());
  // Without a connection the page opens all the same and says what is missing.
  await getAccessToken(authActor).catch(() => {});
  const snapshot = await waitFor(
    authActor,
    (state) => isAwaitingSignInSelector(state) || isLoggedInSelector(state),
  );
  if (!isLoggedInSelector(snapshot)) {
    // A stored session that has ended took the route with it, though nobody has signed out.
    if (link === newestLink()) noteRoute();
    return;
  }

  if (!isAwaited()) return;
  const unitType = () => unitTypeSelector(authActor.getSnapshot());
  const before = unitType();
  const request = unitRequestOf(route, before);
  switchToUnitType(portalPage ? { ...request, initialURL: portalPage } : request, authActor);
  // The router found the route closed, because its group opens only with the home selected just now.
  const isClosed = unitType() !== before && !drawsLater;
  const isMistaken = isOpening && isMistakenAtStart(route, unitType());
  // The router leaves the mistaken screen by itself. On a slow phone, it would then leave the right one too.
  if (isMistaken) await untilLeft(pathOf(route));
  if (isClosed || isMistaken) await navigateWhenOpen(authActor, route as Href, 'navigate');
}
