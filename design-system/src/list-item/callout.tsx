import { StyleSheet } from 'react-native-unistyles';
import { withTracking } from '../tracking/with-tracking';
import { UntrackedListItemV2, type ListItemProps } from './list-item';

export type CalloutProps = ListItemProps;

const UntrackedCallout = ({ style, titleNumberOfLines = 0, ...rest }: CalloutProps) => (
  <UntrackedListItemV2
    titleType="body-medium"
    titleColor="onPrimaryContainer"
    {...rest}
    titleNumberOfLines={titleNumberOfLines}
    style={[styles.callout, style]}
  />
);

/** A highlighted box among rows. */
export const Callout = withTracking(UntrackedCallout, { componentName: 'Callout' });

const styles = StyleSheet.create((theme) => ({
  callout: { backgroundColor: theme.colors.primaryContainer, borderRadius: theme.shape.corner.md },
}));
