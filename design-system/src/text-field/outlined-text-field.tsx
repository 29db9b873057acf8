import { TextInput, View } from 'react-native';
import { StyleSheet } from 'react-native-unistyles';
import { IconButton } from '../buttons/icon-button';
import { Icon } from '../icon';
import { Text } from '../text';
import { typeStyle } from '../theme/typography';
import { withTracking } from '../tracking/with-tracking';
import type { OutlinedFieldProps } from './field-props';
import { textFieldHandlersToTrack, textFieldPropsToTrack } from './text-field-tracking';
import { useFieldName } from './use-field-name';

export const UntrackedOutlinedTextField = ({
  label,
  supportingText,
  isInvalid,
  isRequired,
  isReadOnly,
  isDisabled,
  isFocused: _isFocused,
  icon,
  autoGrow: _autoGrow,
  labelBackgroundColor: _labelBackgroundColor,
  trailingIcon,
  style,
  ...input
}: OutlinedFieldProps) => {
  const name = useFieldName({ label, supportingText, isRequired, isInvalid });
  return (
    <View style={style}>
      <Text type="body-small" color={isInvalid ? 'errorText' : 'onSurfaceVariant'}>
        {label}
      </Text>
      <View style={styles.box}>
        {icon && <Icon name={icon} />}
        <TextInput {...name} {...input} readOnly={isReadOnly || isDisabled} style={styles.input} />
        {trailingIcon && (
          <IconButton {...trailingIcon} aria-label={trailingIcon['aria-label'] ?? ''} />
        )}
      </View>
      {supportingText && <Text type="body-small">{supportingText}</Text>}
    </View>
  );
};

/** A text input with an outline and a label that floats onto it. */
export const OutlinedTextField = withTracking(UntrackedOutlinedTextField, {
  componentName: 'OutlinedTextField',
  propsToTrack: textFieldPropsToTrack,
  handlersToTrack: textFieldHandlersToTrack,
});

const styles = StyleSheet.create((theme) => ({
  box: {
    alignItems: 'center',
    borderColor: theme.colors.outline,
    borderRadius: theme.shape.corner.sm,
    borderWidth: 1,
    flexDirection: 'row',
    minHeight: 56,
    paddingLeft: theme.spacing.md,
  },
  input: { ...typeStyle('body-large'), color: theme.colors.onSurface, flex: 1 },
}));
