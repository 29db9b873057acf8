import { useIsFocused } from 'expo-router';
import { useEffect, type DependencyList, type EffectCallback } from 'react';

/**
 * `useEffect` while the screen has focus: it runs at each focus, and again when a dependency changes. The router's
 * own hook misses a screen that a guard puts in another's place, as when the resident changes to another home.
 */
export function useFocusEffect(effect: EffectCallback, dependencies: DependencyList) {
  const isFocused = useIsFocused();
  // oxlint-disable-next-line react-hooks/exhaustive-deps
  useEffect(() => (isFocused ? effect() : undefined), [isFocused, ...dependencies]);
}
