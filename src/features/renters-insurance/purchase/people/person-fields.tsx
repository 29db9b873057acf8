import type { ComponentProps } from 'react';
import type { FieldValues } from 'react-hook-form';
import { FormPhoneField, FormTextField } from '@/shared/forms/form-fields';

type FieldProps<Values extends FieldValues, Output> = ComponentProps<
  typeof FormTextField<Values, Output>
>;

// All of these are for modals, whose background shows behind the label.

export const NameInput = <Values extends FieldValues, Output = Values>(
  props: FieldProps<Values, Output>,
) => (
  <FormTextField
    labelBackgroundColor="containerLowest"
    autoCapitalize="words"
    autoCorrect={false}
    {...props}
  />
);

export const EmailInput = <Values extends FieldValues, Output = Values>(
  props: FieldProps<Values, Output>,
) => (
  <FormTextField
    labelBackgroundColor="containerLowest"
    keyboardType="email-address"
    autoCapitalize="none"
    autoComplete="email"
    {...props}
  />
);

export const PhoneNumberInput = <Values extends FieldValues, Output = Values>(
  props: FieldProps<Values, Output>,
) => <FormPhoneField labelBackgroundColor="containerLowest" {...props} />;
