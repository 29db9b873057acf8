import { useTrackResidencyId } from '@/shared/analytics/use-track-residency-id';
import { RouteGroupProvider } from '@/shared/navigation/route-group';
import { FavIcon } from '@/shared/platform/other-builds';
import { useSetHearthlaneUnitId } from '@/shared/session/use-set-hearthlane-unit-id';
import { ScreenStack } from '@/shared/page/screen-stack';

const modal = {
  presentation: 'modal',
  animation: 'slide_from_bottom',
  headerShown: false,
} as const;

/** The frame of the app for residents who are moving in. */
export function OnboardingLayout() {
  useTrackResidencyId();
  useSetHearthlaneUnitId();
  return (
    <RouteGroupProvider group="onboarding">
      <FavIcon isResidesk />
      <ScreenStack>
        <ScreenStack.Screen name="onboarding/index" />
        <ScreenStack.Screen name="onboarding/messages" options={modal} />
      </ScreenStack>
    </RouteGroupProvider>
  );
}

/** The frame of the app for residents who use their home's web portal. */
export const ResideskLayout = () => (
  <RouteGroupProvider group="residesk">
    <FavIcon isResidesk />
    <ScreenStack>
      <ScreenStack.Screen name="webview" options={{ animation: 'none' }} />
      <ScreenStack.Screen name="native/messages" options={modal} />
    </ScreenStack>
  </RouteGroupProvider>
);
