import { StyleSheet } from 'react-native-unistyles';

/** A small control with its text beside it, high enough to be hit. */
export const controlRowStyles = StyleSheet.create((theme) => ({
  row: {
    alignItems: 'center',
    borderRadius: theme.shape.corner.sm,
    flexDirection: 'row',
    gap: theme.spacing.sm,
    minHeight: 48,
    paddingVertical: theme.spacing.xs,
  },
  text: { flexShrink: 1 },
  disabled: { opacity: theme.state.disabled.defaultOpacity },
}));
