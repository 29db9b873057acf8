import { ScreenStack } from '@/shared/page/screen-stack';

export const unstable_settings = { anchor: 'index' };

export default function MessagesLayout() {
  return (
    // Until a browser has loaded a page, the header would show the route's name.
    <ScreenStack screenOptions={{ title: '' }}>
      <ScreenStack.Screen name="index" />
      <ScreenStack.Screen name="[conversationId]" />
    </ScreenStack>
  );
}
