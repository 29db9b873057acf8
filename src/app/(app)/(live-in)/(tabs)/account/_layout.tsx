import { Stack } from 'expo-router';

export { FullScreenError as ErrorBoundary } from '@/shared/page/full-screen-error';

export default function Layout() {
  return <Stack />;
}
