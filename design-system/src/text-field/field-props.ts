import type { Ref } from 'react';
import type { StyleProp, TextInputInstance, TextInputProps, ViewStyle } from 'react-native';
import type { IconName } from '../icon';
import type { ColorRole } from '../theme/colors';

export type TrailingIcon = {
  icon: IconName;
  'aria-label'?: string;
  onPress?: () => void;
  testID?: string;
  trackingId?: string;
};

/** What every text field takes. Fields are controlled: they show `value` and report each change. */
export type FieldProps = Omit<TextInputProps, 'ref' | 'style' | 'editable' | 'readOnly'> & {
  ref?: Ref<TextInputInstance>;
  /** Of the field with its supporting text. */
  style?: StyleProp<ViewStyle>;
  label?: string;
  /** Help or what is wrong. A blank keeps the line's height while there is nothing to say. */
  supportingText?: string;
  isInvalid?: boolean;
  isRequired?: boolean;
  isReadOnly?: boolean;
  isDisabled?: boolean;
  /** Keeps the look of focus, as while a picker of the field is open. */
  isFocused?: boolean;
  /** Leading icon. */
  icon?: IconName;
  /** `false` keeps the height that the caller gives a field of several lines. */
  autoGrow?: boolean;
};

export type OutlinedFieldProps = FieldProps & {
  /** The colour of what lies behind the field, for the gap that the label makes in the outline. */
  labelBackgroundColor?: ColorRole;
  trailingIcon?: TrailingIcon;
};
