import { DatePicker, halfDate, OutlinedTextField, RadioGroup, Text } from 'design-system';
import type { ComponentProps } from 'react';
import type { FieldValues } from 'react-hook-form';
import { View } from 'react-native';
import { StyleSheet } from 'react-native-unistyles';
import {
  changePhoneNumber,
  formatPhoneNumber,
  sanitizePhoneNumber,
} from '@/shared/localization/phone-number';
import { useField, type FieldOf } from './use-field';

// The components of the design system as fields of a form. Each takes `name` and `control` beside the
// component's own properties, and says what is wrong in place of its `supportingText`.

type GivenByForm = 'value' | 'ref' | 'isInvalid' | 'onChange' | 'onBlur';

type Bound<Props, AlsoGiven extends string = never> = Omit<Props, GivenByForm | AlsoGiven>;

type Typed = string | null | undefined;

export const FormTextField = <Values extends FieldValues, Output = Values>({
  name,
  control,
  supportingText,
  ...props
}: FieldOf<Values, Typed, Output> &
  Bound<ComponentProps<typeof OutlinedTextField>, 'onChangeText'>) => {
  const field = useField<Typed, Values, Output>({ name, control });
  return (
    <OutlinedTextField
      {...props}
      ref={field.ref}
      value={field.value ?? ''}
      onChangeText={field.change}
      // Nobody has typed in what can only be read.
      onBlur={props.isReadOnly ? undefined : field.leave}
      isInvalid={field.isInvalid}
      supportingText={field.error ?? supportingText}
    />
  );
};

/** Shows a phone number as one writes it; the form holds its digits. */
export const FormPhoneField = <Values extends FieldValues, Output = Values>({
  name,
  control,
  supportingText,
  ...props
}: FieldOf<Values, Typed, Output> &
  Bound<ComponentProps<typeof OutlinedTextField>, 'onChangeText'>) => {
  const field = useField<Typed, Values, Output>({ name, control });
  return (
    <OutlinedTextField
      keyboardType="phone-pad"
      autoComplete="tel"
      {...props}
      ref={field.ref}
      value={formatPhoneNumber(field.value)}
      onChangeText={(text) =>
        field.change(changePhoneNumber(sanitizePhoneNumber(field.value), text))
      }
      onBlur={field.leave}
      isInvalid={field.isInvalid}
      supportingText={field.error ?? supportingText}
    />
  );
};

/** The date of a day. While half a date stands in the field the form holds none that is valid. */
export const FormDatePicker = <Values extends FieldValues, Output = Values>({
  name,
  control,
  supportingText,
  ...props
}: FieldOf<Values, Date | undefined, Output> &
  Bound<ComponentProps<typeof DatePicker>, 'onChangeText' | 'onDateSelected'>) => {
  const field = useField<Date | undefined, Values, Output>({ name, control });
  // Only the picker knows what a half date lacks, or what is wrong with a past one.
  const isForPicker = field.isInvalid && Number.isNaN(field.value?.getTime());
  return (
    <DatePicker
      {...props}
      ref={field.ref}
      value={field.value}
      onChangeText={(text) => field.change(text ? halfDate() : undefined)}
      onDateSelected={field.choose}
      onBlur={field.leave}
      isInvalid={field.isInvalid}
      supportingText={isForPicker ? undefined : (field.error ?? supportingText)}
    />
  );
};

export const FormRadioGroup = <Values extends FieldValues, Output = Values>({
  name,
  control,
  ...props
}: FieldOf<Values, Typed, Output> & Bound<ComponentProps<typeof RadioGroup>>) => {
  const field = useField<Typed, Values, Output>({ name, control });
  return (
    <View>
      <RadioGroup
        {...props}
        ref={field.ref}
        value={field.value ?? undefined}
        onChange={field.choose}
        isInvalid={field.isInvalid}
      />
      {field.error && (
        <Text type="body-small" color="errorText" aria-live="polite" style={styles.message}>
          {field.error}
        </Text>
      )}
    </View>
  );
};

const styles = StyleSheet.create((theme) => ({
  message: { paddingHorizontal: theme.spacing.md, paddingTop: theme.spacing.xxs },
}));
