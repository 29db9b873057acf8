import { usePathname } from 'expo-router';
import { useEffect } from 'react';
import { authActor } from '@/shared/session/auth-actor';

let pathname: string | undefined;
let newest = {};
/** Stays the same until another link or a notification comes, or a sign-out. */
export const newestLink = () => newest;
const watchers = new Set<() => void>();

export const pathOf = (route: string) => route.replace(/[?#].*$/, '');
const selectedUnit = () => authActor.getSnapshot().context.selectedUnitUuid;

/** Tells links that take long which page the resident is on. */
export function useTrackPathForLinks() {
  const current = usePathname();
  useEffect(() => {
    pathname = current;
    for (const look of watchers) look();
  }, [current]);
}

/** Waits until the router shows something else than this path. */
export const untilLeft = (path: string) =>
  new Promise<void>((resolve) => {
    const look = () => {
      if (pathname === undefined || pathname === path) return;
      watchers.delete(look);
      resolve();
    };
    watchers.add(look);
    look();
  });

/** A link or a notification takes the place of those that are still on their way. */
export function forgetEarlierLinks() {
  newest = {};
}

/** A link that waits for a sign-in is for the resident to whom it came. */
export function forgetWaitingLink() {
  forgetEarlierLinks();
  authActor.send({ type: 'UPDATE_INITIAL_ROUTE', initialRoute: null });
}

/**
 * A link may take long. The answer says later whether it may still open: it is the newest, and the resident
 * is still where they were, or already on its screen.
 */
export function isStillAwaited(route = pathname): () => boolean {
  const link = newest;
  const unit = selectedUnit();
  const places = [pathname, route && pathOf(route), ...(isWayThrough(pathname) ? firstPages : [])];
  const isOpening = pathname === undefined || unit === null;
  return () =>
    link === newest && (isOpening || (unit === selectedUnit() && places.includes(pathname)));
}

/** Where the router goes on by itself, to the first page that the selected home has. */
const isWayThrough = (path?: string) => path === '/' || path === '/sign-in';
const firstPages = ['/', '/onboarding', '/webview'];
