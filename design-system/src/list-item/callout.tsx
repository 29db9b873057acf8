import { StyleSheet } from 'react-native-unistyles';
import { ListItemV2, type TrackedListItemProps } from './list-item';

/** A highlighted box among rows. */
export const Callout = ({ style, ...rest }: TrackedListItemProps) => (
  <ListItemV2
    titleType="body-medium"
    titleColor="onPrimaryContainer"
    {...rest}
    style={[styles.callout, style]}
  />
);

const styles = StyleSheet.create((theme) => ({
  callout: { backgroundColor: theme.colors.primaryContainer, borderRadius: theme.shape.corner.md },
}));
