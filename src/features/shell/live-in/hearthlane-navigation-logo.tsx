import { Link } from 'expo-router';
import { View } from 'react-native';
import { StyleSheet } from 'react-native-unistyles';
import { useResponsiveLayout, withTracking } from 'design-system';
import { HearthlaneLogoMark, HearthlaneLogoText } from './hearthlane-logo';

const TrackedLink = withTracking(Link, { componentName: 'Link' });

/** The logo in the wide layout's side bar; it leads to the home tab. */
export function HearthlaneNavigationLogo() {
  const { isSidebarCollasped } = useResponsiveLayout();
  return (
    <TrackedLink href="/" trackingId="hearthlane-home-logo-link" aria-label="Hearthlane">
      <View style={styles.row}>
        <HearthlaneLogoMark />
        {!isSidebarCollasped && <HearthlaneLogoText />}
      </View>
    </TrackedLink>
  );
}

const styles = StyleSheet.create((theme) => ({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: theme.spacing.sm,
    padding: theme.spacing.sm,
  },
}));
