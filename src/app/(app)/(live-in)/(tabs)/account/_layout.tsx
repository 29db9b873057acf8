import { ScreenStack } from '@/shared/page/screen-stack';

export default function Layout() {
  return <ScreenStack />;
}
