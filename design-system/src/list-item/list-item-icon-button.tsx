import { StyleSheet } from 'react-native-unistyles';
import { UntrackedIconButton, type IconButtonProps } from '../buttons/icon-button';
import { withTracking } from '../tracking/with-tracking';
import type { SlotProps } from './slot';

type ListItemIconButtonProps = IconButtonProps & SlotProps;

const UntrackedListItemIconButton = ({
  states: _states,
  style,
  ...rest
}: ListItemIconButtonProps) => <UntrackedIconButton {...rest} style={[style, styles.button]} />;

export const ListItemIconButton = withTracking(UntrackedListItemIconButton, {
  componentName: 'ListItemIconButton',
});

const styles = StyleSheet.create((theme) => ({
  // The glyph stands where the row's other icons do, its touch area around it.
  button: { marginRight: -theme.spacing.sm, marginVertical: -theme.spacing.xxs },
}));
