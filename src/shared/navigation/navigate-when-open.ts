import { router, type Href } from 'expo-router';
import { waitFor } from 'xstate';
import type { AuthActor } from '@/shared/session/auth-types';
import {
  isLoggedInSelector,
  isSignedOutSelector,
  unitTypeSelector,
} from '@/shared/session/selectors';
import { isMistakenAtStart } from '@/shared/session/units';

/**
 * Goes to a screen whose route group may still be closed: the groups open once somebody is signed in,
 * and follow the category of the selected unit. Call it after the event that changes either. When the
 * session ends instead, nothing happens.
 */
export async function navigateWhenOpen(
  actor: AuthActor,
  href: Href,
  how: 'dismissTo' | 'navigate' | 'push' | 'replace' = 'replace',
): Promise<void> {
  const snapshot = await waitFor(
    actor,
    (state) => isLoggedInSelector(state) || isSignedOutSelector(state),
  );
  if (!isLoggedInSelector(snapshot)) return;
  const isMistaken =
    typeof href === 'string' && isMistakenAtStart(href, unitTypeSelector(snapshot));
  const target = isMistaken ? (`/(app)/(onboarding)${href}` as Href) : href;
  // The groups follow the session at the end of this task, so the router has to wait for that.
  setTimeout(() => router[how](target, { withAnchor: true }));
}
