import { HeaderWaitsContext, useResponsiveLayout } from 'design-system';
import type { NativeStackNavigationOptions } from 'expo-router';
import { useEffect, useState, type ReactNode } from 'react';
import { View } from 'react-native';
import { StyleSheet } from 'react-native-unistyles';
import { whenIdle } from '@/shared/platform/when-idle';

/**
 * The home page's header until the page is scrolled, for the route to set. The page's own background lies
 * above its plain colour, which is that of all headers above an error page.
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
  return (
    // A wide layout has the title in its header from the start.
    <HeaderWaitsContext value={!isIdle && !isLandscapeLayout}>{children}</HeaderWaitsContext>
  );
}

const styles = StyleSheet.create((theme) => ({
  background: { flex: 1, backgroundColor: theme.colors.containerLowest },
}));
