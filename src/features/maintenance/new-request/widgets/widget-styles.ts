import { StyleSheet } from 'react-native-unistyles';

export const widgetStyles = StyleSheet.create((theme) => ({
  /** Answers stand where the resident's messages do. */
  chips: {
    alignSelf: 'flex-end',
    justifyContent: 'flex-end',
    maxWidth: 500,
    paddingHorizontal: theme.spacing.md,
  },
}));
