import { View, type ViewProps } from 'react-native';
import { Icon } from '../icon';

export type IndicatorStates = {
  hover?: boolean;
  focusVisible?: boolean;
  active?: boolean;
  checked?: boolean;
  invalid?: boolean;
  intermediate?: boolean;
  readonly?: boolean;
  disabled?: boolean;
};

export type RadioItemIndicatorProps = ViewProps & { states: IndicatorStates };

/** The circle of a radio control, drawn from the states of the control it stands in. */
export const RadioItemIndicator = ({ states, ...rest }: RadioItemIndicatorProps) => (
  <View {...rest}>
    <Icon
      name={states.checked ? 'radiobox-marked' : 'radiobox-blank'}
      color={states.invalid ? 'errorText' : states.checked ? 'primaryText' : 'onSurfaceVariant'}
    />
  </View>
);
