import { useIsFocused } from 'expo-router';
import { useEffect, type EffectCallback } from 'react';

/**
 * Runs while the screen has focus, and again when the effect changes: pass a callback that stays the
 * same between renders. The router's own hook misses a screen that a guard puts in another's place, as
 * when the resident changes to another home.
 */
export function useFocusEffect(effect: EffectCallback) {
  const isFocused = useIsFocused();
  useEffect(() => (isFocused ? effect() : undefined), [isFocused, effect]);
}
