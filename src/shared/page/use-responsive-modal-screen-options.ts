import { useResponsiveLayout } from 'design-system';
import { DeviceType, deviceType } from 'expo-device';
import type { NativeStackNavigationOptions } from 'expo-router';
import { useMemo } from 'react';

/** The screen options of a modal stack: it slides up, over the page on a phone. */
export const useResponsiveModalScreenOptions = (): NativeStackNavigationOptions => {
  const { isLandscapeLayout } = useResponsiveLayout();
  return useMemo(
    () => ({
      animation: 'slide_from_bottom',
      contentStyle: isLandscapeLayout
        ? { backgroundColor: 'transparent', justifyContent: 'center' }
        : undefined,
      presentation: deviceType === DeviceType.TABLET ? undefined : 'modal',
    }),
    [isLandscapeLayout],
  );
};
