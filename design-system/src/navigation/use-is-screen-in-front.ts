import { NavigationContext } from 'expo-router/react-navigation';
import { use, useCallback, useSyncExternalStore } from 'react';

/** Whether the resident sees the screen around the caller. Always true outside of all screens. */
export function useIsScreenInFront(): boolean {
  const screen = use(NavigationContext);
  const listen = useCallback(
    (tell: () => void) => {
      const ends = (['focus', 'blur'] as const).map((event) => screen?.addListener(event, tell));
      return () => ends.forEach((end) => end?.());
    },
    [screen],
  );
  return useSyncExternalStore(listen, () => screen?.isFocused() ?? true);
}
