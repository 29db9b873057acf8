import type { Control, FieldPathByValue, FieldValues } from 'react-hook-form';
import { View, type TextInputProps } from 'react-native';
import { StyleSheet } from 'react-native-unistyles';
import { addressAutofill } from '@/shared/forms/address-autofill';
import { FormTextField } from '@/shared/forms/form-fields';
import { OutlinedFormDropDown } from '@/shared/forms/outlined-form-drop-down';
import { USStates } from '@/shared/localization/us-states';
import { FieldGroup } from '../controls/field-group';

type AddressField<Values extends FieldValues> = {
  name: FieldPathByValue<Values, string | null | undefined>;
  label: string;
  trackingId: string;
};

type AddressFieldsProps<Values extends FieldValues, Output> = {
  control: Control<Values, unknown, Output>;
  address1: AddressField<Values>;
  address2: AddressField<Values>;
  city: AddressField<Values> & Pick<TextInputProps, 'autoComplete' | 'textContentType'>;
  state: AddressField<Values>;
  postalCode: AddressField<Values> & { maxLength?: number };
};

/** An address on the background of a modal, wherever in its form it stands. */
export function AddressFields<Values extends FieldValues, Output>({
  control,
  address1,
  address2,
  city,
  state,
  postalCode,
}: AddressFieldsProps<Values, Output>) {
  const onModal = { control, labelBackgroundColor: 'containerLowest' } as const;
  const line = { ...onModal, autoCapitalize: 'words' } as const;
  return (
    <FieldGroup>
      <FormTextField {...line} {...address1} autoComplete={addressAutofill.line1} />
      <FormTextField {...line} {...address2} autoComplete={addressAutofill.line2} />
      <FormTextField {...line} {...city} />
      <View style={styles.row}>
        <OutlinedFormDropDown {...onModal} {...state} items={USStates} style={styles.state} />
        <FormTextField
          {...onModal}
          {...postalCode}
          autoComplete="postal-code"
          keyboardType="numeric"
          style={styles.postalCode}
        />
      </View>
    </FieldGroup>
  );
}

const styles = StyleSheet.create((theme) => ({
  row: { flexDirection: 'row', gap: theme.spacing.xs },
  state: { width: 137 },
  postalCode: { flex: 1 },
}));
