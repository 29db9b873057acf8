import { ScreenStack } from '@/shared/page/screen-stack';
import { useResponsiveModalScreenOptions } from '@/shared/page/use-responsive-modal-screen-options';

/** Gives the list of documents a header of its own, over the hub. */
export function DocumentsLayout() {
  return <ScreenStack screenOptions={useResponsiveModalScreenOptions()} />;
}
