import { useContext, useId, useState } from 'react';
import { TextInput } from 'react-native';
import { StyleSheet, useUnistyles } from 'react-native-unistyles';
import { MenuTriggerContext } from '../menu/menu-trigger-context';
import { isWeb } from '../platform-flags';
import { getFontScaling } from '../theme/get-font-scaling';
import { replaceAlpha } from '../theme/replace-alpha';
import { FieldFrame, fieldTextStyles } from './field-frame';
import type { FieldVariant } from './field-geometry';
import type { OutlinedFieldProps } from './field-props';
import { FieldValue } from './field-value';
import { useFieldName } from './use-field-name';

/** A text input in its frame. All text fields are this one in another dress. */
export const FieldInput = ({
  variant,
  label,
  supportingText,
  isInvalid,
  isRequired,
  isReadOnly,
  isDisabled,
  isFocused: staysFocused,
  icon,
  autoGrow = true,
  labelBackgroundColor,
  trailingIcon,
  style,
  testID,
  value,
  defaultValue,
  placeholder,
  onChangeText,
  onFocus,
  onBlur,
  ...input
}: OutlinedFieldProps & { variant: FieldVariant }) => {
  const { theme } = useUnistyles();
  const name = useFieldName({ label, supportingText, isRequired, isInvalid });
  const labelId = useId();
  const isInTrigger = useContext(MenuTriggerContext);
  const [hasFocus, setHasFocus] = useState(false);
  const [typed, setTyped] = useState(defaultValue ?? '');
  const text = value ?? typed;
  const isFocused = staysFocused || (hasFocus && !isDisabled);
  const fillsHeight = input.multiline && !autoGrow;
  const fontScaling = getFontScaling(input.maxFontSizeMultiplier);

  return (
    <FieldFrame
      {...{ variant, label, supportingText, isInvalid, isRequired, isDisabled, isFocused }}
      {...{ icon, trailingIcon, labelBackgroundColor, labelId, fillsHeight, style, testID }}
      maxFontSizeMultiplier={input.maxFontSizeMultiplier}
      isFilled={text !== ''}
    >
      {isInTrigger ? (
        <FieldValue
          text={text}
          variant={variant}
          hasIcon={Boolean(icon)}
          maxFontSizeMultiplier={input.maxFontSizeMultiplier}
        />
      ) : (
        <TextInput
          {...name}
          // With a text in it, a phone's screen reader passes over the name that the field itself has.
          accessibilityLabelledBy={isWeb || text === '' ? undefined : labelId}
          {...(isInvalid && { 'aria-invalid': true })}
          {...(isRequired && { 'aria-required': true })}
          aria-disabled={isDisabled}
          cursorColor={theme.colors.primaryText}
          placeholderTextColor={theme.colors.secondaryText}
          selectionColor={replaceAlpha(theme.colors.primaryText, 0.3)}
          selectionHandleColor={theme.colors.primaryText}
          {...input}
          defaultValue={defaultValue}
          // Until the label has made room it stands where the placeholder would.
          placeholder={label && !isFocused ? undefined : placeholder}
          readOnly={isReadOnly || isDisabled}
          value={value}
          onBlur={(event) => {
            setHasFocus(false);
            onBlur?.(event);
          }}
          onChangeText={(next) => {
            setTyped(next);
            onChangeText?.(next);
          }}
          onFocus={(event) => {
            setHasFocus(true);
            onFocus?.(event);
          }}
          style={[
            fieldTextStyles.text(variant, Boolean(icon), fontScaling),
            isDisabled && fieldTextStyles.disabled,
            input.multiline && styles.multiline,
            input.multiline && autoGrow && styles.growing,
            fillsHeight && styles.full,
            fillsHeight && text !== '' && fieldTextStyles.belowLabel(variant, fontScaling),
          ]}
        />
      )}
    </FieldFrame>
  );
};

const styles = StyleSheet.create({
  multiline: { textAlignVertical: 'top' },
  // A phone's input grows by itself, a browser's has to be told.
  growing: { _web: { fieldSizing: 'content' } as object },
  full: { alignSelf: 'stretch' },
});
