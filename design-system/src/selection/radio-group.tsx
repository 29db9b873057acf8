import { createContext, useContext, type ReactNode } from 'react';
import { View, type ViewProps } from 'react-native';
import { StyleSheet } from 'react-native-unistyles';
import { PressableSurface, type PressableSurfaceProps } from '../press/pressable-surface';
import { Text } from '../text';
import { withTracking } from '../tracking/with-tracking';
import { RadioItemIndicator } from './radio-item-indicator';

type Choice = { value?: string; onChange?: (value: string) => void; isInvalid?: boolean };

const ChoiceContext = createContext<Choice>({});

export type RadioGroupProps = ViewProps & Choice & { children?: ReactNode };

/** One choice among items, which may stand at any depth. */
export const RadioGroup = ({ value, onChange, isInvalid, ...rest }: RadioGroupProps) => (
  <ChoiceContext value={{ value, onChange, isInvalid }}>
    <View role="radiogroup" {...rest} />
  </ChoiceContext>
);

export type RadioItemProps = Omit<PressableSurfaceProps, 'children' | 'layerColor'> & {
  value: string;
  /** The label. */
  children?: ReactNode;
};

const UntrackedRadioItem = ({
  value,
  onPress,
  isDisabled,
  style,
  children,
  ...rest
}: RadioItemProps) => {
  const group = useContext(ChoiceContext);
  const isChecked = group.value === value;
  return (
    <PressableSurface
      role="radio"
      aria-checked={isChecked}
      {...rest}
      isDisabled={isDisabled}
      onPress={(event) => {
        onPress?.(event);
        group.onChange?.(value);
      }}
      style={[styles.item, style]}
    >
      {(states) => (
        <>
          <RadioItemIndicator
            states={{
              ...states,
              checked: isChecked,
              invalid: group.isInvalid,
              disabled: isDisabled,
            }}
          />
          <Text type="body-large" style={styles.label}>
            {children}
          </Text>
        </>
      )}
    </PressableSurface>
  );
};

export const RadioItem = withTracking(UntrackedRadioItem, { componentName: 'RadioItem' });

const styles = StyleSheet.create((theme) => ({
  item: { alignItems: 'center', flexDirection: 'row', gap: theme.spacing.sm, minHeight: 48 },
  label: { flex: 1 },
}));
