import { Stack } from 'expo-router';
import { useTrackResidencyId } from '@/shared/analytics/use-track-residency-id';
import { RouteGroupProvider } from '@/shared/navigation/route-group';
import { FavIcon } from '@/shared/platform/other-builds';
import { useSetHearthlaneUnitId } from '@/shared/session/use-set-hearthlane-unit-id';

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
      <Stack>
        <Stack.Screen name="onboarding/index" />
        <Stack.Screen name="onboarding/messages" options={modal} />
      </Stack>
    </RouteGroupProvider>
  );
}

/** The frame of the app for residents who use their home's web portal. */
export const ResideskLayout = () => (
  <RouteGroupProvider group="residesk">
    <FavIcon isResidesk />
    <Stack>
      <Stack.Screen name="webview" options={{ animation: 'none' }} />
      <Stack.Screen name="native/messages" options={modal} />
    </Stack>
  </RouteGroupProvider>
);
