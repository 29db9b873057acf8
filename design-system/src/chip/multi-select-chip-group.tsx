import { createContext, useContext, type ReactNode } from 'react';
import { withTracking } from '../tracking/with-tracking';
import { ChipSurface, type ChipSurfaceProps } from './chip-surface';

type Choices = { value: readonly string[]; onChange?: (value: string[]) => void };

const ChoicesContext = createContext<Choices>({ value: [] });

export type MultiSelectChipGroupProps = Choices & { children?: ReactNode };

/** Several choices among chips, which may stand at any depth: their owner lays them out. */
export const MultiSelectChipGroup = ({ value, onChange, children }: MultiSelectChipGroupProps) => (
  <ChoicesContext value={{ value, onChange }}>{children}</ChoicesContext>
);

export type MultiSelectChipProps = Omit<ChipSurfaceProps, 'isSelected'> & { value: string };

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
