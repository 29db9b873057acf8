import type { ReactNode } from 'react';
import { View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { StyleSheet } from 'react-native-unistyles';
import { useResponsiveLayout } from 'design-system';
import { UnitAddressSelector } from '@/shared/page/unit-address-selector';

/** The frame of the tabs' content; a wide screen has a top bar with the selected home above it. */
export function ScreenWrapper({ children }: { children: ReactNode }) {
  const { isLandscapeLayout } = useResponsiveLayout();
  const { top } = useSafeAreaInsets();
  if (!isLandscapeLayout) return <View style={styles.narrow}>{children}</View>;
  return (
    <View style={[styles.wide, { paddingTop: top }]}>
      <PersistentHeader />
      <View style={styles.content}>{children}</View>
    </View>
  );
}

const PersistentHeader = () => (
  <View style={styles.header}>
    <UnitAddressSelector maxFontSizeMultiplier={1} />
  </View>
);

const styles = StyleSheet.create((theme) => ({
  narrow: { flex: 1 },
  wide: { flex: 1, backgroundColor: theme.colors.containerLowest },
  header: {
    flexDirection: 'row',
    justifyContent: 'flex-end',
    paddingVertical: theme.spacing.sm,
    paddingHorizontal: theme.spacing.lg,
  },
  content: { flex: 1, overflow: 'hidden', borderTopLeftRadius: theme.shape.corner.sm },
}));
