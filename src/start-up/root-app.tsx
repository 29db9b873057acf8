import { App } from 'expo-router/build/qualified-entry';
import { useEffect } from 'react';
import { StatusBar, useColorScheme } from 'react-native';
import { TapGuard } from 'design-system';
import { FullStoryConfig } from '@/shared/platform/does-nothing-on-android';

export function RootApp() {
  const isDark = useColorScheme() === 'dark';
  useEffect(() => FullStoryConfig.configure((replay) => replay.restart()), []);
  return (
    <>
      {/* The system's own choice is white on a white page. */}
      <StatusBar barStyle={isDark ? 'light-content' : 'dark-content'} />
      <TapGuard>
        <App />
      </TapGuard>
    </>
  );
}
