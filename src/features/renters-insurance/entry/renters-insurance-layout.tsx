import { ScreenStack } from '@/shared/page/screen-stack';
import { useResponsiveModalScreenOptions } from '@/shared/page/use-responsive-modal-screen-options';

/** The stack of the insurance task. Each flow is a page of its own, with the header that this declares. */
export function RentersInsuranceLayout() {
  return <ScreenStack screenOptions={useResponsiveModalScreenOptions()} />;
}
