import { createContext, useContext, useState, type ReactNode } from 'react';
import { View, type StyleProp, type ViewProps, type ViewStyle } from 'react-native';

import { groupKeys } from '../selection/group-keys';
import {
  ListItemFormControlGroup,
  ListItemFormControlGroupStylesheet,
  type ListItemFormControlGroupProps,
} from './list-item-form-control-group';

type RadioGroupState = {
  selectedValue?: string;
  isInvalid?: boolean;
  /** Selects a value and reports it if it is another one. */
  setSelectedValue: (value: string) => void;
};

export const RadioContext = createContext<RadioGroupState | null>(null);

export function useRadioContext(): RadioGroupState {
  const group = useContext(RadioContext);
  if (!group) throw new Error('RadioListItem must be used within a RadioContext');
  return group;
}

type RadioListItemGroupProps = Omit<
  ListItemFormControlGroupProps,
  'onFocus' | 'onBlur' | 'children'
> & {
  /** Given, also as undefined: the group shows it, and changes only when its owner changes it. */
  value?: string;
  defaultValue?: string;
  onChange?: (value: string) => void;
  isRequired?: boolean;
  isInvalid?: boolean;
  isDisabled?: boolean;
  isReadOnly?: boolean;
  name?: string;
  containerStyle?: StyleProp<ViewStyle>;
  children?: ReactNode;
  /** Without effect. */
  onFocus?: ViewProps['onFocus'];
  /** Without effect. */
  onBlur?: ViewProps['onBlur'];
};

/** A single choice among bordered rows, at any depth inside it. */
export function RadioListItemGroup(props: RadioListItemGroupProps) {
  const {
    value,
    defaultValue,
    onChange,
    isRequired,
    isInvalid,
    isDisabled = false,
    isReadOnly = false,
    name: _name,
    'aria-label': label,
    containerStyle,
    onFocus: _onFocus,
    onBlur: _onBlur,
    children,
    ...groupProps
  } = props;
  const [lastSelected, setLastSelected] = useState(defaultValue);
  const selectedValue = 'value' in props ? value : lastSelected;
  const group: RadioGroupState = {
    selectedValue,
    isInvalid,
    setSelectedValue: (next) => {
      if (isDisabled || isReadOnly || next === selectedValue) return;
      setLastSelected(next);
      onChange?.(next);
    },
  };
  return (
    <ListItemFormControlGroup {...groupProps}>
      <View
        role="radiogroup"
        {...groupKeys}
        aria-label={label}
        {...{ 'aria-invalid': isInvalid, 'aria-required': isRequired }}
        style={[ListItemFormControlGroupStylesheet.container, containerStyle]}
      >
        <RadioContext value={group}>{children}</RadioContext>
      </View>
    </ListItemFormControlGroup>
  );
}
