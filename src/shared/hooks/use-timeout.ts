import { useEffect, useEffectEvent } from 'react';

/** Does something after this time, counted from the last change of `since`. Without a time, nothing. */
export function useTimeout(act: () => unknown, ms: number | undefined, since?: unknown) {
  const onTime = useEffectEvent(act);
  useEffect(() => {
    if (ms === undefined) return undefined;
    const timer = setTimeout(() => void onTime(), ms);
    return () => clearTimeout(timer);
  }, [ms, since]);
}
