import { useSyncExternalStore } from 'react';
import { AppState } from 'react-native';

const followApp = (listener: () => void) => {
  const subscription = AppState.addEventListener('change', listener);
  return () => subscription.remove();
};
const isAppActive = () => AppState.currentState === 'active';

/** Whether the app is in front of all others. */
export const useIsActive = () => useSyncExternalStore(followApp, isAppActive, isAppActive);
