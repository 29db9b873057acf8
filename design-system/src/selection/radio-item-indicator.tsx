import type { StyleProp, ViewStyle } from 'react-native';
import { StyleSheet } from 'react-native-unistyles';
import { Icon } from '../icon';
import { ControlHalo } from './control-halo';

type IndicatorStates = {
  hover?: boolean;
  focusVisible?: boolean;
  active?: boolean;
  checked?: boolean;
  invalid?: boolean;
  intermediate?: boolean;
  readonly?: boolean;
  disabled?: boolean;
};

type RadioItemIndicatorProps = {
  states: IndicatorStates;
  style?: StyleProp<ViewStyle>;
};

const glyph = ({ checked, intermediate }: IndicatorStates) => {
  if (intermediate) return 'minus-circle-outline';
  return checked ? 'radiobox-marked' : 'radiobox-blank';
};

/** The circle of a radio control, drawn from the states of the control it stands in. */
export const RadioItemIndicator = ({ states, style }: RadioItemIndicatorProps) => {
  const isActive = (states.checked || states.intermediate) && !states.readonly;
  const color = states.invalid ? 'errorText' : isActive ? 'primaryText' : 'onSurfaceVariant';
  return (
    <ControlHalo states={states} style={style}>
      <Icon name={glyph(states)} color={color} style={states.disabled && styles.disabled} />
    </ControlHalo>
  );
};

const styles = StyleSheet.create((theme) => ({
  disabled: { opacity: theme.state.disabled.defaultOpacity },
}));
