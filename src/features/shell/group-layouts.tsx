import { Stack } from 'expo-router';
import type { ReactNode } from 'react';
import { PortalHost } from 'design-system';
import { ONBOARDING_SNACKBAR_HOST } from '@/features/onboarding/snackbar-host';
import { useTrackResidencyId } from '@/shared/analytics/use-track-residency-id';
import { RouteGroupProvider } from '@/shared/navigation/route-group';
import { FavIcon } from '@/shared/platform/does-nothing-on-android';
import { useSetHearthlaneUnitId } from '@/shared/session/use-set-hearthlane-unit-id';
import { ErrorPageBoundary } from '@/shared/page/error-page-boundary';
import { ScreenFrame } from '@/shared/page/screen-frame';
import { ScreenStack } from '@/shared/page/screen-stack';
import { useResponsiveModalScreenOptions } from '@/shared/page/use-responsive-modal-screen-options';

/** The frame of the app for residents who are moving in. */
export function OnboardingLayout() {
  useTrackResidencyId();
  useSetHearthlaneUnitId();
  const modal = { ...useResponsiveModalScreenOptions(), headerShown: false };
  return (
    <RouteGroupProvider group="onboarding">
      <FavIcon isResidesk />
      <ScreenStack>
        <ScreenStack.Screen name="onboarding/index" options={{ headerShown: false }} />
        <ScreenStack.Screen name="onboarding/documents" options={modal} />
        <ScreenStack.Screen name="onboarding/webview" options={{ headerShown: false }} />
        <ScreenStack.Screen name="onboarding/messages" options={modal} />
        <ScreenStack.Screen name="onboarding/utilities" options={modal} />
        <ScreenStack.Screen name="renters-insurance" options={modal} />
        <ScreenStack.Screen
          name="security-deposit-alternative"
          options={{ ...modal, headerShown: true }}
        />
      </ScreenStack>
      <PortalHost name={ONBOARDING_SNACKBAR_HOST} />
    </RouteGroupProvider>
  );
}

/**
 * The frame of the app for residents who use their home's web portal. The portal's screen stays when they
 * choose another home: it changes the page below its header by itself.
 */
export const ResideskLayout = () => (
  <RouteGroupProvider group="residesk">
    <FavIcon isResidesk />
    <Stack screenLayout={framedBesidesPortal} screenOptions={{ title: '' }}>
      <Stack.Screen name="webview" options={{ headerShown: false, animation: 'none' }} />
      <Stack.Screen
        name="native/messages"
        options={{ presentation: 'modal', animation: 'slide_from_bottom', headerShown: false }}
      />
    </Stack>
  </RouteGroupProvider>
);

const framedBesidesPortal = ({
  route,
  children,
}: {
  route: { name: string };
  children: ReactNode;
}) =>
  route.name === 'webview' ? (
    <ErrorPageBoundary>{children}</ErrorPageBoundary>
  ) : (
    <ScreenFrame>{children}</ScreenFrame>
  );
