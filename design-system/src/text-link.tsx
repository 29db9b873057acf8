import type { KeyboardEvent } from 'react';
import type { GestureResponderEvent } from 'react-native';
import { StyleSheet } from 'react-native-unistyles';
import { isWeb } from './platform-flags';
import { Text, useIsInText, type TextProps } from './text';
import { withTracking } from './tracking/with-tracking';

type PressHandler = (event: GestureResponderEvent) => void;

/** In a browser, a text can have the focus, but Enter doesn't press it. */
const pressWithEnter = (press?: PressHandler | null) => ({
  onKeyDown: (event: KeyboardEvent) => {
    if (event.key === 'Enter') press?.(event as unknown as GestureResponderEvent);
  },
});

type TextLinkProps = TextProps & {
  /** In a browser the router hands its child `onClick` in place of `onPress`. */
  onClick?: PressHandler;
};

const UntrackedTextLink = ({
  color = 'primaryText',
  onPress,
  onClick,
  style,
  ...rest
}: TextLinkProps) => {
  const press = onPress ?? onClick;
  const isInText = useIsInText();
  return (
    <Text
      role="link"
      color={color}
      {...rest}
      {...(isWeb && pressWithEnter(press))}
      onPress={press}
      style={[styles.link, !isInText && styles.alone, style]}
    />
  );
};

/** A link inside running text: it wraps with the words around it. */
export const TextLink = withTracking(UntrackedTextLink, {
  componentName: 'TextLink',
});

const styles = StyleSheet.create((theme) => ({
  // Beside other words, colour alone doesn't show that it is a link.
  link: { textDecorationLine: 'underline' },
  // A line is too low for a finger: this makes it higher, without moving what is around it.
  alone: { marginVertical: -theme.spacing.md, paddingVertical: theme.spacing.md },
}));
