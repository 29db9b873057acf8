import { usePathname } from 'expo-router';
import { useEffect } from 'react';
import { authActor } from '@/shared/session/auth-actor';

let pathname: string | undefined;
let newest = {};
const watchers = new Set<() => void>();

export const pathOf = (route: string) => route.replace(/[?#].*$/, '');
const selectedUnit = () => authActor.getSnapshot().context.selectedUnitUuid;

/** Lets links know where the resident is. */
export function useWhereabouts() {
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
export function noteLink() {
  newest = {};
}

/**
 * What was tapped may take its time. The answer tells later whether it is still the newest, and whether
 * the resident is still where they are now or already on its own screen: whoever has gone somewhere else
 * is left alone.
 */
export function isStillAwaited(route = pathname): () => boolean {
  const link = newest;
  const unit = selectedUnit();
  const places = [pathname, route && pathOf(route)];
  const isOpening = pathname === undefined || unit === null;
  return () =>
    link === newest && (isOpening || (unit === selectedUnit() && places.includes(pathname)));
}
