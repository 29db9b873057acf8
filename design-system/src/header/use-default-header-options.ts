import type { NativeStackNavigationOptions } from 'expo-router';
import { useMemo } from 'react';
import { useUnistyles } from 'react-native-unistyles';

type Presets = Record<
  'defaultHeaderOptions' | 'scrollHeaderOptions' | 'defaultTransparentHeaderOptions',
  NativeStackNavigationOptions
>;

const noTitle = () => null;

/** The looks of a stack header: solid, and untitled over a scrolling page. */
export const useDefaultHeaderOptions = (): Presets => {
  const { colors, typography } = useUnistyles().theme;
  return useMemo(
    () => ({
      defaultHeaderOptions: {
        headerStyle: { backgroundColor: colors.containerLowest },
        headerTitleStyle: { ...typography.title.medium, color: colors.onSurface },
        headerTintColor: colors.onSurface,
        headerShadowVisible: false,
      },
      scrollHeaderOptions: {
        headerTitle: noTitle,
        headerStyle: { backgroundColor: 'transparent' },
      },
      defaultTransparentHeaderOptions: {},
    }),
    [colors, typography],
  );
};
