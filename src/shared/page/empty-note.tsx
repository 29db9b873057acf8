import { Text } from 'design-system';
import { StyleSheet } from 'react-native-unistyles';

/** Where a list has nothing to show, it says so: no page stays without a word. */
export const EmptyNote = ({ text }: { text: string }) => (
  <Text type="body-large" color="onSurfaceVariant" aria-live="polite" style={styles.note}>
    {text}
  </Text>
);

const styles = StyleSheet.create((theme) => ({
  note: {
    textAlign: 'center',
    paddingHorizontal: theme.spacing.md,
    paddingVertical: theme.spacing.xl,
  },
}));
