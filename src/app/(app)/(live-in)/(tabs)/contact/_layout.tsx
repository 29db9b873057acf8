import { Stack } from 'expo-router';

export { FullScreenError as ErrorBoundary } from '@/shared/errors/full-screen-error';

export default function Layout() {
  return <Stack />;
}
