import { router, type Href } from 'expo-router';
import { waitFor } from 'xstate';
import type { AuthActor } from '@/shared/session/auth-types';
import { isLoggedInSelector, isSignedOutSelector } from '@/shared/session/selectors';

/**
 * Goes to a screen whose route group may still be closed: the groups open once somebody is signed in,
 * and follow the category of the selected unit. Call it after the event that changes either. When the
 * session ends instead, nothing happens.
 */
export async function navigateWhenOpen(
  actor: AuthActor,
  href: Href,
  how: 'navigate' | 'push' | 'replace' = 'replace',
): Promise<void> {
  const snapshot = await waitFor(
    actor,
    (state) => isLoggedInSelector(state) || isSignedOutSelector(state),
  );
  // The screens follow the session at the end of this task.
  if (isLoggedInSelector(snapshot)) setTimeout(() => router[how](href, { withAnchor: true }));
}
