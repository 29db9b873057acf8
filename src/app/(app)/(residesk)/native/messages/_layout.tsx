import { Stack } from 'expo-router';

export const unstable_settings = { anchor: 'index' };

export default function MessagesLayout() {
  return (
    // Until a browser has loaded a page, the header would show the route's name.
    <Stack screenOptions={{ title: '' }}>
      <Stack.Screen name="index" />
      <Stack.Screen name="[conversationId]" />
    </Stack>
  );
}
