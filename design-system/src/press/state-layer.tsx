import { useLayoutEffect, useState } from 'react';
import { useUnistyles } from 'react-native-unistyles';
import { Animated } from '../animated';
import { isWeb } from '../platform-flags';
import type { ColorRole } from '../theme/colors';
import type { InteractionStates } from './use-interaction-states';

type StateLayerProps = {
  states: Pick<InteractionStates, 'active' | 'hover' | 'focusVisible'>;
  /** The colour of what lies on the control. */
  color: ColorRole;
};

/**
 * Tints the control it lies in while it is pressed, focused or hovered: at once when that begins,
 * fading when it ends. Most controls on a screen are never touched: they draw nothing here.
 */
export const StateLayer = (props: StateLayerProps) => {
  const { active, focusVisible, hover } = props.states;
  const isTouched = active || focusVisible || hover;
  const [wasTouched, setWasTouched] = useState(isTouched);
  if (isTouched && !wasTouched) setWasTouched(true);
  return wasTouched ? <Tint {...props} /> : null;
};

// Without the animation library, or the first press in the app would wait until that has loaded.
const Tint = ({ states, color }: StateLayerProps) => {
  const { colors, state } = useUnistyles().theme;
  const strength = states.active
    ? state.active.stateLayerOpacity
    : states.focusVisible
      ? state.focused.stateLayerOpacity
      : states.hover
        ? state.hover.stateLayerOpacity
        : 0;
  const [opacity] = useState(() => new Animated.Value(strength));

  useLayoutEffect(() => {
    if (strength > 0) opacity.setValue(strength);
    else Animated.timing(opacity, { toValue: 0, duration: 180, useNativeDriver: !isWeb }).start();
  }, [opacity, strength]);

  return (
    <Animated.View
      aria-hidden
      style={{
        pointerEvents: 'none',
        position: 'absolute',
        inset: 0,
        backgroundColor: colors[color],
        opacity,
      }}
    />
  );
};
