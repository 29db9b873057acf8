import { Stack } from 'expo-router';

export { FullScreenError as ErrorBoundary } from '@/shared/page/full-screen-error';

export const unstable_settings = { anchor: 'index' };

export default function Layout() {
  return <Stack />;
}
