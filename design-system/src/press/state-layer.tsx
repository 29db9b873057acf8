import { useState } from 'react';
import type { ColorRole } from '../theme/colors';
import { StateTint } from './state-tint';
import type { InteractionStates } from './use-interaction-states';

export type StateLayerProps = {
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
  return wasTouched ? <StateTint {...props} /> : null;
};
