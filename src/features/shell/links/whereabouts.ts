import { usePathname } from 'expo-router';
import { useEffect } from 'react';
import { authActor } from '@/shared/session/auth-actor';

let pathname: string | undefined;
let latestLink = 0;

const selectedUnit = () => authActor.getSnapshot().context.selectedUnitUuid;

/** Lets links know where the resident is. */
export function useWhereabouts() {
  const current = usePathname();
  useEffect(() => {
    pathname = current;
  }, [current]);
}

/** A link that comes takes the place of those that are still on their way. */
export const noteLink = () => void (latestLink += 1);

/**
 * A link may take its time. The answer tells later whether the resident still waits for it, on the screen
 * where they are now or already on the link's own, or has gone somewhere else.
 */
export function isStillAwaited(route = pathname): () => boolean {
  const link = latestLink;
  const unit = selectedUnit();
  const places = [pathname, route?.replace(/[?#].*$/, '')];
  return () => link === latestLink && unit === selectedUnit() && places.includes(pathname);
}
