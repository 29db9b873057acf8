import { StyleSheet } from 'react-native-unistyles';

/** The look of a row, also for form controls that are built on one. */
export const ListItemStylesheet = StyleSheet.create((theme) => ({
  row: {
    alignItems: 'center',
    flexDirection: 'row',
    gap: theme.spacing.md,
    outlineOffset: -2, // The focus ring: cards cut off what stands out.
    paddingHorizontal: theme.spacing.md,
    paddingVertical: theme.spacing.xs,
  },
  texts: { flex: 1, justifyContent: 'center' },
  slot: { alignItems: 'center', justifyContent: 'center', minHeight: 24, minWidth: 24 },
  formControlRootContainer: {
    backgroundColor: theme.colors.containerLowest,
    borderRadius: theme.shape.corner.md,
  },
  formControlSupportingText: (isInvalid?: boolean) => ({
    color: isInvalid ? theme.colors.errorText : theme.colors.onSurfaceVariant,
    paddingHorizontal: theme.spacing.md,
    paddingTop: theme.spacing.xxs,
  }),
}));
