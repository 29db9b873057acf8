import type { ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import type { IconName } from '../icon';
import type { InteractionStates } from '../press/use-interaction-states';

/** The states of the row that a slot lies in. */
export type SlotStates = Pick<InteractionStates, 'hover' | 'focusVisible' | 'active'>;

export type SlotProps = {
  /** The slot's place and size, for the element that fills it. */
  style?: StyleProp<ViewStyle>;
  states?: SlotStates;
};

/** What stands at the start or end of a row: a glyph, or whatever the function draws. */
export type Slot = IconName | ((props: SlotProps) => ReactNode);
