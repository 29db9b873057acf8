import { DefaultTheme, Stack, ThemeProvider, usePathname, useSegments } from 'expo-router';
import { lockAsync, OrientationLock, unlockAsync } from 'expo-screen-orientation';
import { useEffect, type ReactNode } from 'react';
import { useTranslation } from 'react-i18next';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import { useUnistyles } from 'react-native-unistyles';
import {
  DEFAULT_PORTAL_SNACKBAR_HOST_NAME,
  loadIconFont,
  PortalHost,
  PortalProvider,
  useTextFonts,
  useTracking,
} from 'design-system';
import { SignOutDialog } from '@/features/sign-in/sign-out-dialog';
import { AnalyticsTrack } from '@/shared/analytics/analytics-track';
import { useTrackPageViews } from '@/shared/analytics/use-track-page-views';
import { Constants } from '@/shared/configuration/constants';
import { useWhen } from '@/shared/hooks/use-when';
import { Datadog } from '@/shared/monitoring/datadog';
import { ErrorPageBoundary } from '@/shared/page/error-page-boundary';
import { LoadingFallbackScreen } from '@/shared/page/loading-fallback-screen';
import {
  FavIcon,
  useAuthInfoFromNavigation,
  useNavigationDevTools,
} from '@/shared/platform/does-nothing-on-android';
import { getIsEmbeddedInIframe } from '@/shared/platform/page-frame';
import { whenIdle } from '@/shared/platform/when-idle';
import { AuthContext } from '@/shared/session/auth-context';
import { isAuthenticatedSelector } from '@/shared/session/selectors';
import { useSetDatadogEnvOverride } from './monitoring/use-set-datadog-env-override';
import { useTrackPathForLinks } from './links/late-links';
import { useInitializePushNotifications } from './notifications/use-initialize-push-notifications';
import { ForcedOTAUpdateGate } from './updates/forced-ota-update-gate';
import { useIsAuthReady } from './use-is-auth-ready';
import { VersionCheckGate } from './updates/version-check-gate';

/** Everything around the app's screens, outermost first. Each part may replace what is inside it. */
export const RootLayoutVersionGated = () => (
  <AuthContext.Provider>
    <AnalyticsTrack>
      <VersionCheckGate>
        <ForcedOTAUpdateGate>
          <ErrorPageBoundary>
            <RootLayout />
          </ErrorPageBoundary>
        </ForcedOTAUpdateGate>
      </VersionCheckGate>
    </AnalyticsTrack>
  </AuthContext.Provider>
);

function RootLayout() {
  useNavigationDevTools();
  const areFontsLoaded = useTextFonts();
  const isAuthReady = useIsAuthReady();
  const pathname = usePathname();
  const segments = useSegments();
  const view = segments.join('/');
  const { Track } = useTracking({ pathname, segments });

  useSetDatadogEnvOverride();
  useTrackPageViews();
  useTrackPathForLinks();
  useAuthInfoFromNavigation();
  useInitializePushNotifications();
  useIconsWhileHomesLoad();
  useEffect(() => Datadog.startView(view, pathname), [view, pathname]);
  useEffect(lockPortrait, []);

  if (!areFontsLoaded || !isAuthReady) return <LoadingFallbackScreen />;
  return (
    <Track>
      <RootLayoutNav />
    </Track>
  );
}

/** Only signed-in screens draw icons. When this fails, each icon tries again. */
function useIconsWhileHomesLoad() {
  const isSignedIn = AuthContext.useSelector(isAuthenticatedSelector);
  useWhen(isSignedIn, () => loadIconFont().catch(() => {}));
}

function lockPortrait() {
  // The app starts upright anyway. A tablet's system or a browser may refuse; it then turns with the device.
  whenIdle(() => lockAsync(OrientationLock.PORTRAIT_UP).catch(() => {}));
  return () => void unlockAsync().catch(() => {});
}

const withErrorPage = ({ children }: { children: ReactNode }) => (
  <ErrorPageBoundary>{children}</ErrorPageBoundary>
);

export function RootLayoutNav() {
  const { t } = useTranslation('common', { keyPrefix: 'navigation' });
  const isSignedIn = AuthContext.useSelector(isAuthenticatedSelector);
  return (
    <ThemeProvider value={useNavigationTheme()}>
      {/* Around all that is dragged; each window brings its own. */}
      <GestureHandlerRootView>
        <PortalProvider>
          <FavIcon isResidesk />
          <Stack screenOptions={{ headerShown: false }} screenLayout={withErrorPage}>
            <Stack.Protected guard={isSignedIn} redirectTo="sign-in">
              <Stack.Screen name="(app)" options={{ animation: 'none' }} />
            </Stack.Protected>
            <Stack.Protected guard={!getIsEmbeddedInIframe()}>
              <Stack.Screen name="sign-in" options={{ animation: 'none', title: t('signIn') }} />
              <Stack.Screen name="about/index" options={{ headerShown: true, title: t('about') }} />
              <Stack.Screen
                name="about/licenses"
                options={{ headerShown: true, title: t('licenses') }}
              />
            </Stack.Protected>
            {/* A release has no such screens. */}
            {__DEV__ && (
              <Stack.Protected guard={Constants.enableDevTools === 'true'}>
                <Stack.Screen name="dev" />
              </Stack.Protected>
            )}
          </Stack>
          <SignOutDialog />
          <PortalHost name={DEFAULT_PORTAL_SNACKBAR_HOST_NAME} />
        </PortalProvider>
      </GestureHandlerRootView>
    </ThemeProvider>
  );
}

/** The colours behind a screen that moves or hasn't drawn yet: white would flash in the dark theme. */
function useNavigationTheme() {
  const { theme, rt } = useUnistyles();
  const { surface, containerLowest, onSurface, outlineVariant, primary } = theme.colors;
  return {
    ...DefaultTheme,
    dark: rt.themeName === 'dark',
    colors: {
      ...DefaultTheme.colors,
      background: surface,
      card: containerLowest,
      text: onSurface,
      border: outlineVariant,
      primary,
    },
  };
}
