import { HeaderWaitsContext, isWeb, useResponsiveLayout } from 'design-system';
import type { NativeStackNavigationOptions } from 'expo-router';
import { useEffect, useState, type ReactNode } from 'react';
import { View } from 'react-native';
import { StyleSheet } from 'react-native-unistyles';
import { whenIdle } from '@/shared/platform/when-idle';

/**
 * The home page's header until the page is scrolled, for the route to set. The page's own background lies
 * above its plain colour and line, which are those of all headers above an error page.
 */
export const restingHeader: NativeStackNavigationOptions = {
  headerTitle: () => null,
  headerBackground: () => <View style={styles.background} />,
  headerStyle: { backgroundColor: 'transparent' },
};

/** Sets the page's own header, which follows the scrolling, once the page stands. */
export function HeaderOnceIdle({ children }: { children: ReactNode }) {
  const { isLandscapeLayout } = useResponsiveLayout();
  const [isIdle, setIsIdle] = useState(false);
  useEffect(() => whenIdle(() => setIsIdle(true)), []);
  // A wide layout has the title in its header from the start. In a browser the page's own background ends
  // below the header.
  const isWaiting = !isIdle && !isLandscapeLayout && !isWeb;
  return <HeaderWaitsContext value={isWaiting}>{children}</HeaderWaitsContext>;
}

const styles = StyleSheet.create((theme) => ({
  background: {
    flex: 1,
    backgroundColor: theme.colors.containerLowest,
    borderBottomWidth: 1,
    borderBottomColor: theme.colors.outlineLight,
  },
}));
