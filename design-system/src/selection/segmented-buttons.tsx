import { View, type ViewProps } from 'react-native';
import { StyleSheet } from 'react-native-unistyles';
import { Button } from '../buttons/button';

export type Segment<Value extends string = string> = {
  label: string;
  value: Value;
  trackingId?: string;
  /** Marks the chosen segment with a check. */
  showSelectedCheck?: boolean;
};

export type SegmentedButtonsProps<Value extends string = string> = ViewProps & {
  value: Value;
  buttons: readonly Segment<Value>[];
  onValueChange?: (value: Value) => void;
};

/** One choice in a row of segments. */
export const SegmentedButtons = <Value extends string = string>({
  value: chosen,
  buttons,
  onValueChange,
  style,
  ...rest
}: SegmentedButtonsProps<Value>) => (
  <View role="radiogroup" {...rest} style={[styles.row, style]}>
    {buttons.map(({ label, value, trackingId }) => (
      <Button
        key={value}
        text={label}
        type={value === chosen ? 'filled' : 'outlined'}
        trackingId={trackingId}
        onPress={() => onValueChange?.(value)}
      />
    ))}
  </View>
);

const styles = StyleSheet.create({ row: { flexDirection: 'row' } });
