import { ListItemV2 } from 'design-system';
import type { ComponentProps } from 'react';
import { StyleSheet } from 'react-native-unistyles';

/** What a resident has entered, as a card: a press opens where it is changed. */
export const EditableFormControl = ({ style, ...card }: ComponentProps<typeof ListItemV2>) => (
  <ListItemV2
    leadingElement="pencil-outline"
    trailingElement="pencil-outline"
    {...card}
    isBodyInteractive
    role="button"
    layoutVariant="stacked-multi-line"
    style={[styles.card, style]}
  />
);

const styles = StyleSheet.create((theme) => ({
  card: { backgroundColor: theme.colors.surfaceBright, borderRadius: theme.shape.corner.sm },
}));
