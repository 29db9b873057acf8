/*
 * Draws a pressable list item on a bright, rounded surface, with a pencil at both ends unless the
 * caller passes other elements. The role and layout are set after the caller's props and so can't
 * be overridden, while the caller's style comes after the card's own and wins where both set the
 * same property.
 */
import { ListItemV2, type ListItemProps } from 'design-system';
import type { ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { StyleSheet } from 'react-native-unistyles';

export type EditableFormControlProps = {
  title: string;
  body?: ReactNode;
  onPress?: () => void;
  isDisabled?: boolean;
  trackingId?: string;
  style?: StyleProp<ViewStyle>;
  leadingElement?: ListItemProps['leadingElement'];
  trailingElement?: ListItemProps['trailingElement'];
  /** Stands below the body. */
  children?: ReactNode;
};

/** What a resident has entered, as a card: a press opens where it is changed. */
export const EditableFormControl = ({
  isDisabled = false,
  leadingElement = 'pencil-outline',
  trailingElement = 'pencil-outline',
  style,
  ...card
}: EditableFormControlProps) => (
  <ListItemV2
    {...card}
    isBodyInteractive
    role="button"
    layoutVariant="stacked-multi-line"
    isDisabled={isDisabled}
    leadingElement={leadingElement}
    trailingElement={trailingElement}
    style={[styles.card, style]}
  />
);

const styles = StyleSheet.create((theme) => ({
  card: { backgroundColor: theme.colors.surfaceBright, borderRadius: theme.shape.corner.sm },
}));
