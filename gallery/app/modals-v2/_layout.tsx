import { Stack } from 'expo-router';
import { ModalShellV2 } from '@/shared/page/second-generation/modal-v2';
import { WithSession } from '../../with-session';

/** One container, and screens above each other in it. */
export default function ModalsV2() {
  return (
    <WithSession>
      <Stack.Screen options={{ headerShown: false }} />
      <ModalShellV2 fallbackDismissRoute="/">
        <Stack screenOptions={{ presentation: 'modal' }} />
      </ModalShellV2>
    </WithSession>
  );
}
