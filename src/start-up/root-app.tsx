import { App } from 'expo-router/build/qualified-entry';
import { StatusBar } from 'expo-status-bar';
import { useEffect } from 'react';
import { FullStoryConfig } from '@/shared/platform/other-builds';

export function RootApp() {
  useEffect(() => FullStoryConfig.configure((replay) => replay.restart()), []);
  return (
    <>
      {/* The system's own choice is white on a white page. */}
      <StatusBar style="auto" />
      <App />
    </>
  );
}
