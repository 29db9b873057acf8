import { createContext, useContext, type ReactNode, type Ref } from 'react';
import { View, type HostInstance, type ViewProps } from 'react-native';
import { PressableSurface, type PressableSurfaceProps } from '../press/pressable-surface';
import { Text } from '../text';
import { withTracking } from '../tracking/with-tracking';
import { controlRowStyles } from './control-row-styles';
import { groupKeys } from './group-keys';
import { RadioItemIndicator } from './radio-item-indicator';

type Choice = { value?: string; onChange?: (value: string) => void; isInvalid?: boolean };

const ChoiceContext = createContext<Choice>({});

type RadioGroupProps = ViewProps & Choice & { ref?: Ref<HostInstance>; children?: ReactNode };

/** One choice among items, which may stand at any depth. */
export const RadioGroup = ({ value, onChange, isInvalid, ...rest }: RadioGroupProps) => (
  <ChoiceContext value={{ value, onChange, isInvalid }}>
    <View role="radiogroup" {...groupKeys} {...{ 'aria-invalid': isInvalid }} {...rest} />
  </ChoiceContext>
);

type RadioItemProps = Omit<PressableSurfaceProps, 'children' | 'layerColor'> & {
  value: string;
  maxFontSizeMultiplier?: number;
  /** The label. */
  children?: ReactNode;
};

const UntrackedRadioItem = ({
  value,
  isDisabled,
  maxFontSizeMultiplier,
  onPress,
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
      style={[controlRowStyles.row, isDisabled && controlRowStyles.disabled, style]}
    >
      {(states) => (
        <>
          <RadioItemIndicator
            states={{
              ...states,
              checked: isChecked,
              invalid: group.isInvalid,
              disabled: false, // The whole item is pale already.
            }}
          />
          <Text
            type="body-large"
            maxFontSizeMultiplier={maxFontSizeMultiplier}
            style={controlRowStyles.text}
          >
            {children}
          </Text>
        </>
      )}
    </PressableSurface>
  );
};

export const RadioItem = withTracking(UntrackedRadioItem, { componentName: 'RadioItem' });
