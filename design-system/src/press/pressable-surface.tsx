import type { ReactNode, Ref } from 'react';
import {
  Pressable,
  type PressableProps,
  type StyleProp,
  type HostInstance,
  type ViewStyle,
} from 'react-native';
import { StyleSheet } from 'react-native-unistyles';
import type { ColorRole } from '../theme/colors';
import { spaceBar } from './space-bar';
import { StateLayer } from './state-layer';
import {
  useInteractionStates,
  type InteractionOverrides,
  type InteractionStates,
} from './use-interaction-states';

export type PressableSurfaceProps = Omit<PressableProps, 'children' | 'disabled' | 'style'> &
  InteractionOverrides & {
    ref?: Ref<HostInstance>;
    style?: StyleProp<ViewStyle>;
    /** The colour of the layer that shows a touch; absent: the children show it themselves. */
    layerColor?: ColorRole;
    /** In a browser the router hands its child `onClick` in place of `onPress`. */
    onClick?: PressableProps['onPress'];
    href?: string;
    children?: ReactNode | ((states: InteractionStates) => ReactNode);
  };

/** What every control that is pressed stands on: its states, their layer and the focus ring. */
export const PressableSurface = ({
  ref,
  style,
  layerColor,
  onPress,
  onClick,
  isPressed,
  isFocused,
  isFocusVisible,
  isHovered,
  isDisabled,
  onPressIn,
  onPressOut,
  onHoverIn,
  onHoverOut,
  onFocus,
  onBlur,
  href,
  children,
  ...rest
}: PressableSurfaceProps) => {
  const { states, interactionProps } = useInteractionStates(
    { onPressIn, onPressOut, onHoverIn, onHoverOut, onFocus, onBlur },
    { isPressed, isFocused, isFocusVisible, isHovered, isDisabled },
  );

  return (
    <Pressable
      ref={ref}
      role="button"
      {...spaceBar}
      {...rest}
      {...interactionProps}
      // A browser would follow the address of a disabled link.
      {...(href && !isDisabled && { href })}
      aria-disabled={isDisabled || undefined}
      disabled={isDisabled}
      onPress={
        (onPress || onClick) &&
        ((event) => {
          onPress?.(event);
          onClick?.(event);
        })
      }
      style={[layerColor && styles.clipping, states.focusVisible && styles.focusRing, style]}
    >
      {layerColor && <StateLayer states={states} color={layerColor} />}
      {typeof children === 'function' ? children(states) : children}
    </Pressable>
  );
};

const styles = StyleSheet.create((theme) => ({
  clipping: { overflow: 'hidden' },
  focusRing: {
    outlineColor: theme.colors.onSurface,
    outlineOffset: 2,
    outlineStyle: 'solid',
    outlineWidth: 2,
  },
}));
