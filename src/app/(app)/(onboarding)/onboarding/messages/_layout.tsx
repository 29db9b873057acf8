import { useResponsiveModalScreenOptions } from '@/shared/page/use-responsive-modal-screen-options';
import { ScreenStack } from '@/shared/page/screen-stack';

export const unstable_settings = { anchor: 'index' };

export default function MessagesLayout() {
  const modal = useResponsiveModalScreenOptions();
  return (
    // Until a browser has loaded a page, the header would show the route's name.
    <ScreenStack screenOptions={{ ...modal, title: '' }}>
      <ScreenStack.Screen name="index" />
      <ScreenStack.Screen
        name="[conversationId]"
        options={{ presentation: 'card', animation: 'default' }}
      />
    </ScreenStack>
  );
}
