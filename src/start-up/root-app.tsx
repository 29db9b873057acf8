import { App } from 'expo-router/build/qualified-entry';
import { useEffect } from 'react';
import { FullStoryConfig } from '@/shared/platform/other-builds';

export function RootApp() {
  useEffect(() => FullStoryConfig.configure((replay) => replay.restart()), []);
  return <App />;
}
