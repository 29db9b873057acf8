import { Stack } from 'expo-router';
import { useResponsiveModalScreenOptions } from '@/shared/page/use-responsive-modal-screen-options';

export const unstable_settings = { anchor: 'index' };

export default function MessagesLayout() {
  return (
    <Stack screenOptions={useResponsiveModalScreenOptions()}>
      <Stack.Screen name="index" />
      <Stack.Screen
        name="[conversationId]"
        options={{ presentation: 'card', animation: 'default' }}
      />
    </Stack>
  );
}
