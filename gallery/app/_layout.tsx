/*
 * Wraps the gallery's pages in the providers that the design system's components need, and gives
 * them a header with a theme switch. Nothing is drawn until both font sets are loaded. The
 * snackbar host stands after the navigator but inside the portal provider, so messages sent there
 * from a page are drawn outside that page.
 */
import { DefaultTheme, Stack, ThemeProvider } from 'expo-router';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import { KeyboardProvider } from 'react-native-keyboard-controller';
import { StyleSheet } from 'react-native';
import { UnistylesRuntime, useUnistyles } from 'react-native-unistyles';
import {
  DEFAULT_PORTAL_SNACKBAR_HOST_NAME,
  IconButton,
  PortalHost,
  PortalProvider,
  SheetProvider,
  TapGuard,
  useIconFont,
  useTextFonts,
} from 'design-system';

/** The same frame as the app's, around pages that show one group of components each. */
export default function GalleryLayout() {
  // The array makes both hooks run on each render. With `&&`, the second would be skipped while
  // the first is false, and React needs the same hooks in the same order. For the same reason the
  // early return stands below all of them.
  const areFontsLoaded = [useTextFonts(), useIconFont()].every(Boolean);
  const { theme } = useUnistyles();
  if (!areFontsLoaded) return null;
  const colors = { ...DefaultTheme.colors, background: theme.colors.surface };
  return (
    <TapGuard>
      <GestureHandlerRootView style={styles.root}>
        <KeyboardProvider>
          <ThemeProvider value={{ ...DefaultTheme, colors }}>
            <PortalProvider>
              <SheetProvider>
                <Stack
                  screenOptions={{
                    headerStyle: { backgroundColor: theme.colors.containerLowest },
                    headerTitleStyle: { fontFamily: theme.typography.title.large.fontFamily },
                    headerTintColor: theme.colors.onSurface,
                    headerRight: () => <ThemeSwitch />,
                    contentStyle: { backgroundColor: theme.colors.surface },
                  }}
                >
                  <Stack.Screen name="index" options={{ title: 'Components' }} />
                </Stack>
                <PortalHost name={DEFAULT_PORTAL_SNACKBAR_HOST_NAME} />
              </SheetProvider>
            </PortalProvider>
          </ThemeProvider>
        </KeyboardProvider>
      </GestureHandlerRootView>
    </TapGuard>
  );
}

function ThemeSwitch() {
  const { rt } = useUnistyles();
  // Icon and label name the theme a press leads to: in the dark theme the button shows a sun and
  // says "Light theme".
  const isDark = rt.themeName === 'dark';
  return (
    <IconButton
      icon={isDark ? 'white-balance-sunny' : 'weather-night'}
      aria-label={isDark ? 'Light theme' : 'Dark theme'}
      onPress={() => {
        // Has to come first: Unistyles doesn't take a theme set by hand while adaptive themes
        // follow the system's setting.
        UnistylesRuntime.setAdaptiveThemes(false);
        UnistylesRuntime.setTheme(isDark ? 'light' : 'dark');
      }}
    />
  );
}

const styles = StyleSheet.create({ root: { flex: 1 } });
