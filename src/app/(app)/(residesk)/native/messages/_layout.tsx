import { Stack } from 'expo-router';

export const unstable_settings = { anchor: 'index' };

export default function MessagesLayout() {
  return (
    <Stack>
      <Stack.Screen name="index" />
      <Stack.Screen name="[conversationId]" />
    </Stack>
  );
}
