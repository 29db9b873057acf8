import { createContext, useContext, type ReactNode, type Ref } from 'react';
import { View, type HostInstance, type ViewProps } from 'react-native';
import { withTracking } from '../tracking/with-tracking';
import { ChipSurface, type ChipSurfaceProps } from './chip-surface';

type Choices = { value: readonly string[]; onChange?: (value: string[]) => void };

const ChoicesContext = createContext<Choices>({ value: [] });

type MultiSelectChipGroupProps = ViewProps &
  Choices & { ref?: Ref<HostInstance>; children?: ReactNode };

/** Several choices among chips, which may stand at any depth: their owner lays them out. */
export const MultiSelectChipGroup = ({ value, onChange, ...rest }: MultiSelectChipGroupProps) => (
  <ChoicesContext value={{ value, onChange }}>
    <View role="group" {...rest} />
  </ChoicesContext>
);

type MultiSelectChipProps = Omit<ChipSurfaceProps, 'isSelected'> & { value: string };

const UntrackedMultiSelectChip = ({ value, onPress, ...rest }: MultiSelectChipProps) => {
  const group = useContext(ChoicesContext);
  const isSelected = group.value.includes(value);
  return (
    <ChipSurface
      role="checkbox"
      aria-checked={isSelected}
      {...rest}
      isSelected={isSelected}
      onPress={(event) => {
        onPress?.(event);
        group.onChange?.(
          isSelected ? group.value.filter((chosen) => chosen !== value) : [...group.value, value],
        );
      }}
    />
  );
};

export const MultiSelectChip = withTracking(UntrackedMultiSelectChip, {
  componentName: 'MultiSelectChip',
});
