import { StyleSheet } from 'react-native-unistyles';

/** Shared by the hub and its placeholder: nothing moves when the tasks arrive. */
export const hubStyles = StyleSheet.create((theme) => ({
  content: {
    alignSelf: 'center',
    width: '100%',
    maxWidth: theme.measure,
    gap: theme.spacing.lg,
    paddingBottom: theme.spacing.lg,
  },
  // As high as the row of buttons that takes its place.
  headerSkeleton: { height: 40, marginVertical: theme.spacing.xxs },
  titles: { gap: theme.spacing.xs },
  cards: { gap: theme.spacing.sm },
}));
