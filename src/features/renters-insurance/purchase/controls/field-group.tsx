import { View, type ViewProps } from 'react-native';
import { StyleSheet } from 'react-native-unistyles';

/** The fields of a modal, one below the other. */
export const FieldGroup = ({ style, ...rest }: ViewProps) => (
  <View {...rest} style={[styles.group, style]} />
);

const styles = StyleSheet.create((theme) => ({ group: { gap: theme.spacing.md } }));
