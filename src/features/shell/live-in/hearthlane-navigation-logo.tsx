import { Link } from 'expo-router';
import { Pressable, View, type PressableProps } from 'react-native';
import { StyleSheet } from 'react-native-unistyles';
import { useResponsiveLayout, withTracking } from 'design-system';
import { HearthlaneLogoMark, HearthlaneLogoText } from './hearthlane-logo';

const LogoButton = withTracking<PressableProps>(Pressable, { componentName: 'Link' });

/** The logo in the wide layout's side bar; it leads to the home tab. */
export function HearthlaneNavigationLogo() {
  const { isSidebarCollasped } = useResponsiveLayout();
  return (
    <Link href="/" dismissTo asChild>
      <LogoButton trackingId="hearthlane-home-logo-link" aria-label="Hearthlane">
        <View style={[styles.row, isSidebarCollasped && styles.collapsed]}>
          <HearthlaneLogoMark />
          {!isSidebarCollasped && <HearthlaneLogoText />}
        </View>
      </LogoButton>
    </Link>
  );
}

const styles = StyleSheet.create((theme) => ({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: theme.spacing.sm,
    padding: theme.spacing.sm,
  },
  collapsed: { justifyContent: 'center' },
}));
