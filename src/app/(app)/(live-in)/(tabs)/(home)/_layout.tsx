import { restingHeader } from '@/features/home/resting-header';
import { ScreenStack } from '@/shared/page/screen-stack';

export const unstable_settings = { anchor: 'index' };

export default function Layout() {
  return (
    <ScreenStack>
      <ScreenStack.Screen name="index" options={restingHeader} />
    </ScreenStack>
  );
}
