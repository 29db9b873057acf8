import { usePathname, useRouter } from 'expo-router';
import { useEffect, useRef, useState } from 'react';
import { useIsDialogOpen } from 'design-system';
import { UnexpectedLiveInRouteError } from '@/shared/errors/errors';
import { Datadog } from '@/shared/monitoring/datadog';
import { useTrackResidencyId } from '@/shared/analytics/use-track-residency-id';
import { RouteGroupProvider } from '@/shared/navigation/route-group';
import { useNavigationEffect } from '@/shared/navigation/use-navigation-effect';
import { FavIcon } from '@/shared/platform/other-builds';
import { useCompanyFeaturesEnabled } from '@/shared/residency/use-company-features-enabled';
import { AuthContext } from '@/shared/session/auth-context';
import { isOnboardingSelector, unitTypeSelector } from '@/shared/session/selectors';
import { useSetHearthlaneUnitId } from '@/shared/session/use-set-hearthlane-unit-id';
import { ScreenStack } from '@/shared/page/screen-stack';
import { useMigrationSplashScreen } from './migration/use-migration-splash-screen';

/** The frame of the app for residents who live in their home: tabs, and pages that slide in above. */
export function LiveInLayout() {
  useTrackResidencyId();
  useSetHearthlaneUnitId();
  useReportLiveInUse();
  useMaintenanceGuard();
  useNewLook();
  return (
    <RouteGroupProvider group="live-in">
      <FavIcon />
      <ScreenStack screenOptions={{ presentation: 'modal', animation: 'slide_from_bottom' }}>
        <ScreenStack.Screen name="(tabs)" options={{ headerShown: false }} />
        <ScreenStack.Screen
          name="(modals)/contact/messages/[conversationId]"
          options={{ title: '' }}
        />
        <ScreenStack.Screen name="(modals)/search-modal" />
        <ScreenStack.Screen name="(modals)/migration" options={{ headerShown: false }} />
      </ScreenStack>
    </RouteGroupProvider>
  );
}

/** Between two sheets, of which one leads to the other, nothing else comes. */
const PAUSE_MS = 300;

/**
 * Introduces the app's new look to whoever knows the old one, once nothing else asks for an answer. Only
 * on the home page is the resident sure to be between two things, and not in the middle of one.
 */
function useNewLook() {
  const isNew = useMigrationSplashScreen();
  const isDialogOpen = useIsDialogOpen();
  const isAtHome = usePathname() === '/';
  const [isIntroduced, setIsIntroduced] = useState(false);
  if (isIntroduced && !isNew) setIsIntroduced(false);
  const router = useRouter();
  const isDue = isNew && !isIntroduced && isAtHome && !isDialogOpen;
  useEffect(() => {
    if (!isDue) return undefined;
    const timer = setTimeout(() => {
      setIsIntroduced(true);
      router.push('/migration');
    }, PAUSE_MS);
    return () => clearTimeout(timer);
  }, [isDue, router]);
}

/** No resident of the production service has such a home yet, so monitoring wants to know of one. */
function useReportLiveInUse() {
  const unitType = AuthContext.useSelector(unitTypeSelector);
  const isOnboarding = AuthContext.useSelector(isOnboardingSelector);
  const hasReported = useRef(false);
  useEffect(() => {
    if (hasReported.current) return;
    hasReported.current = true;
    Datadog.addError(
      new UnexpectedLiveInRouteError(
        'User reached live-in route — no live-in users exist in production',
      ),
      { unitType, isOnboarding },
    );
  }, [unitType, isOnboarding]);
}

/** Keeps residents off the maintenance pages when their company takes no requests online. */
function useMaintenanceGuard() {
  // Settings that can't be loaded say nothing: whoever comes from a notification stays on its page.
  const isOff = useCompanyFeaturesEnabled().featureSettings?.maintenanceEnabled === false;
  const pathname = usePathname();
  const router = useRouter();
  useNavigationEffect(() => {
    if (isOff && pathname.startsWith('/maintenance')) router.dismissTo('/');
  }, [isOff, pathname]);
}
