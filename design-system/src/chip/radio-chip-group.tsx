import { createContext, useContext, type ReactNode, type Ref } from 'react';
import { View, type HostInstance, type ViewProps } from 'react-native';
import { StyleSheet } from 'react-native-unistyles';
import { groupKeys } from '../selection/group-keys';
import { withTracking } from '../tracking/with-tracking';
import { ChipSurface, type ChipSurfaceProps } from './chip-surface';

type Choice = { value: string; onChange?: (value: string) => void };

const ChoiceContext = createContext<Choice>({ value: '' });

type RadioChipGroupProps = ViewProps & {
  ref?: Ref<HostInstance>;
  /** The chosen value, an empty text for none. */
  value: string;
  onChange?: (value: string) => void;
  children?: ReactNode;
};

export const RadioChipGroup = ({ value, onChange, style, ...rest }: RadioChipGroupProps) => (
  <ChoiceContext value={{ value, onChange }}>
    <View role="radiogroup" {...groupKeys} {...rest} style={[styles.group, style]} />
  </ChoiceContext>
);

type RadioChipProps = Omit<ChipSurfaceProps, 'isSelected'> & { value: string };

const UntrackedRadioChip = ({ value, onPress, ...rest }: RadioChipProps) => {
  const group = useContext(ChoiceContext);
  const isSelected = group.value !== '' && group.value === value;
  return (
    <ChipSurface
      role="radio"
      aria-checked={isSelected}
      {...rest}
      isSelected={isSelected}
      onPress={(event) => {
        onPress?.(event);
        group.onChange?.(value);
      }}
    />
  );
};

export const RadioChip = withTracking(UntrackedRadioChip, { componentName: 'RadioChip' });

const styles = StyleSheet.create((theme) => ({
  group: { flexDirection: 'row', flexWrap: 'wrap', gap: theme.spacing.xs },
}));
