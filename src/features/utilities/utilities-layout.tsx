import { useResponsiveModalScreenOptions } from '@/shared/page/use-responsive-modal-screen-options';
import { ScreenStack } from '@/shared/page/screen-stack';
import { useOnboardingSettings } from '@/shared/residency/use-onboarding-settings';

/** The stack of the utilities task. The concierge's screens are only there where one is offered. */
export function UtilitiesLayout() {
  const { conciergeEnabled } = useOnboardingSettings();
  return (
    <ScreenStack screenOptions={useResponsiveModalScreenOptions()}>
      <ScreenStack.Protected guard={conciergeEnabled}>
        <ScreenStack.Screen name="intro" />
        <ScreenStack.Screen name="concierge" />
      </ScreenStack.Protected>
      <ScreenStack.Screen name="index" />
      <ScreenStack.Screen name="[utilityType]" />
    </ScreenStack>
  );
}
