import { Stack } from 'expo-router';
import { useResponsiveModalScreenOptions } from '@/shared/page/use-responsive-modal-screen-options';

export const unstable_settings = { anchor: 'index' };

export default function MessagesLayout() {
  const modal = useResponsiveModalScreenOptions();
  return (
    // Until a browser has loaded a page, the header would show the route's name.
    <Stack screenOptions={{ ...modal, title: '' }}>
      <Stack.Screen name="index" />
      <Stack.Screen
        name="[conversationId]"
        options={{ presentation: 'card', animation: 'default' }}
      />
    </Stack>
  );
}
