import { useEffect, useState, type DependencyList, type EffectCallback } from 'react';

/**
 * An effect that leaves out the first commit, when the navigator is not ready to be told anything yet:
 * it runs one render after mounting and whenever a watched value changes.
 */
export function useNavigationEffect(effect: EffectCallback, watched: DependencyList = []) {
  'use no memo'; // The list of dependencies is the caller's.
  const [isMounted, setIsMounted] = useState(false);
  // oxlint-disable-next-line react/set-state-in-effect -- The further render is the point.
  useEffect(() => setIsMounted(true), []);
  useEffect(
    () => (isMounted ? effect() : undefined),
    // oxlint-disable-next-line react-hooks/exhaustive-deps
    [isMounted, ...watched],
  );
}
