import { useState } from 'react';
import Animated from 'react-native-reanimated';
import { useUnistyles } from 'react-native-unistyles';
import type { ColorRole } from '../theme/colors';
import type { Theme } from '../theme/themes';
import type { InteractionStates } from './use-interaction-states';

type StateLayerProps = {
  states: Pick<InteractionStates, 'active' | 'hover' | 'focusVisible'>;
  /** The colour of what lies on the control. */
  color: ColorRole;
};

const layerOpacity = (
  { state }: Theme,
  { active, focusVisible, hover }: StateLayerProps['states'],
) => {
  if (active) return state.active.stateLayerOpacity;
  if (focusVisible) return state.focused.stateLayerOpacity;
  return hover ? state.hover.stateLayerOpacity : 0;
};

/**
 * Tints the control it lies in while it is pressed, focused or hovered: at once when that begins,
 * fading when it ends. Until the first touch there is nothing to draw.
 */
export const StateLayer = ({ states, color }: StateLayerProps) => {
  const { theme } = useUnistyles();
  const opacity = layerOpacity(theme, states);
  const [wasTouched, setWasTouched] = useState(opacity > 0);
  if (opacity > 0 && !wasTouched) setWasTouched(true);
  if (!wasTouched) return null;

  return (
    <Animated.View
      aria-hidden
      style={{
        pointerEvents: 'none',
        position: 'absolute',
        inset: 0,
        backgroundColor: theme.colors[color],
        opacity,
        transitionProperty: 'opacity',
        transitionDuration: opacity > 0 ? 0 : 180,
      }}
    />
  );
};
