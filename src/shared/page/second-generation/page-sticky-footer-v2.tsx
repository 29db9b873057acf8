import { View, type ViewProps } from 'react-native';
import { StyleSheet } from 'react-native-unistyles';

/** Stays below the body, clear of the system's bar. */
export const PageStickyFooterV2 = ({ style, ...viewProps }: ViewProps) => (
  <View {...viewProps} style={[styles.footer, style]} />
);

const styles = StyleSheet.create((theme, runtime) => ({
  footer: {
    paddingHorizontal: theme.spacing.md,
    paddingTop: theme.spacing.sm,
    paddingBottom: Math.max(runtime.insets.bottom, theme.spacing.md),
    backgroundColor: theme.colors.surface,
  },
}));
