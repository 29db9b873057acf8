import { View, type ViewProps } from 'react-native';
import { StyleSheet } from 'react-native-unistyles';

/** Hides its children from sight, not from screen readers. */
export function VisuallyHidden({ style, ...viewProps }: ViewProps) {
  return <View {...viewProps} style={[styles.hidden, style]} />;
}

const styles = StyleSheet.create({
  hidden: { position: 'absolute', width: 1, height: 1, margin: -1, overflow: 'hidden', opacity: 0 },
});
