import type { GestureResponderEvent } from 'react-native';
import { Text, type TextProps } from './text';
import { withTracking } from './tracking/with-tracking';

export type TextLinkProps = TextProps & {
  /** In a browser the router hands its child `onClick` in place of `onPress`. */
  onClick?: (event: GestureResponderEvent) => void;
};

const UntrackedTextLink = ({ color = 'primaryText', onPress, onClick, ...rest }: TextLinkProps) => (
  <Text role="link" color={color} {...rest} onPress={onPress ?? onClick} />
);

/** A link inside running text: it wraps with the words around it. */
export const TextLink = withTracking(UntrackedTextLink, {
  componentName: 'TextLink',
  handlersToTrack: { onPress: 'press', onClick: 'press' },
});
