import { Text } from 'design-system';
import type { StyleProp, TextStyle } from 'react-native';
import { StyleSheet } from 'react-native-unistyles';

/** Where a list has nothing to show, it says so: no page stays without a word. */
export const EmptyNote = ({ text, style }: { text: string; style?: StyleProp<TextStyle> }) => (
  <Text type="body-large" color="onSurfaceVariant" aria-live="polite" style={[styles.note, style]}>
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
