import Animated from 'react-native-reanimated';
import { useUnistyles } from 'react-native-unistyles';
import type { StateLayerProps } from './state-layer';

/** In a file of its own, so that the animation library loads with the first touch. */
export const StateTint = ({ states, color }: StateLayerProps) => {
  const { colors, state } = useUnistyles().theme;
  const opacity = states.active
    ? state.active.stateLayerOpacity
    : states.focusVisible
      ? state.focused.stateLayerOpacity
      : states.hover
        ? state.hover.stateLayerOpacity
        : 0;
  return (
    <Animated.View
      aria-hidden
      style={{
        pointerEvents: 'none',
        position: 'absolute',
        inset: 0,
        backgroundColor: colors[color],
        opacity,
        transitionProperty: 'opacity',
        transitionDuration: opacity > 0 ? 0 : 180,
      }}
    />
  );
};
