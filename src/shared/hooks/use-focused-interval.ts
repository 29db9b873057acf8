import { useIsFocused } from 'expo-router';
import { useEffect, useSyncExternalStore } from 'react';
import { AppState } from 'react-native';

const followApp = (listener: () => void) => {
  const subscription = AppState.addEventListener('change', listener);
  return () => subscription.remove();
};
const isAppActive = () => AppState.currentState === 'active';

type FocusedInterval = {
  /** A changed callback starts the count again: keep it the same between renders. */
  callback: () => void;
  intervalMs?: number;
  disabled?: boolean;
};

/** Calls back again and again while the screen is in focus and the app in the foreground. */
export function useFocusedInterval({
  callback,
  intervalMs = 3000,
  disabled = false,
}: FocusedInterval) {
  const isFocused = useIsFocused();
  const isActive = useSyncExternalStore(followApp, isAppActive, isAppActive);
  const isRunning = isFocused && isActive && !disabled;
  useEffect(() => {
    if (!isRunning) return undefined;
    const interval = setInterval(callback, intervalMs);
    return () => clearInterval(interval);
  }, [isRunning, callback, intervalMs]);
}
