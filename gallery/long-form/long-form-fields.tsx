/*
 * Lays out the inputs of the long form in one column and binds each to the form by its field name.
 * Most go through form wrappers that take the control themselves, while plan, room, days and terms
 * hand the ref, value and choose of useField to plain design-system components. The names must be
 * keys of the schema in use-long-form. No state is kept here and nothing is sent: the caller owns
 * the form and draws its buttons.
 */
import {
  Checkbox,
  MultiSelectChip,
  MultiSelectChipGroup,
  RadioChip,
  RadioChipGroup,
  RadioItem,
  RadioListItem,
  RadioListItemGroup,
  Text,
  type OutlinedFieldProps,
} from 'design-system';
import { View } from 'react-native';
import { StyleSheet } from 'react-native-unistyles';
import {
  FormDatePicker,
  FormPhoneField,
  FormRadioGroup,
  FormTextField,
} from '@/shared/forms/form-fields';
import { OutlinedFormDropDown } from '@/shared/forms/outlined-form-drop-down';
import { useField } from '@/shared/forms/use-field';
import { USStates } from '@/shared/localization/us-states';
import { Row } from '../examples';
import type { LongForm, LongFormValues } from './use-long-form';

/**
 * The colour in behind is passed on as the label background of the outlined fields, so it should
 * match the surface under the form. The form sheet passes containerLowest; without it the fields
 * get undefined.
 */
type LongFormFieldsProps = { form: LongForm; behind?: OutlinedFieldProps['labelBackgroundColor'] };

/**
 * Submitting the name moves the focus on to the phone field, and submitBehavior keeps the name
 * field from losing focus by itself first. The ZIP field stops at 5 characters, but a number pad
 * doesn't keep other characters out, for example pasted ones: that is left to the schema, which
 * takes exactly 5 digits.
 */
export const LongFormFields = ({ form: { control, setFocus }, behind }: LongFormFieldsProps) => {
  // Spread into the outlined fields, so that control and label colour travel together. The radio
  // group for the owner takes the control alone.
  const onBackground = { control, labelBackgroundColor: behind } as const;
  // No form of the app has these: they are bound by hand.
  const plan = useField<string, LongFormValues>({ control, name: 'plan' });
  // The form starts with an empty string here, which is the value of none of the chips, so no room
  // is chosen at first.
  const room = useField<string, LongFormValues>({ control, name: 'room' });
  // Holds an array where plan and room hold one string: with Monday and Friday chosen it contains
  // 'monday' and 'friday'. The schema asks for at least one entry.
  const days = useField<string[], LongFormValues>({ control, name: 'days' });
  const terms = useField<boolean, LongFormValues>({ control, name: 'terms' });
  return (
    <View style={styles.fields}>
      <FormTextField
        {...onBackground}
        name="name"
        label="Name"
        isRequired
        returnKeyType="next"
        submitBehavior="submit"
        onSubmitEditing={() => setFocus('phone')}
      />
      <FormPhoneField {...onBackground} name="phone" label="Phone number" isRequired />
      <View style={styles.sideBySide}>
        <OutlinedFormDropDown
          {...onBackground}
          name="state"
          label="State"
          items={USStates}
          isRequired
          style={styles.half}
        />
        <FormTextField
          {...onBackground}
          name="postalCode"
          label="ZIP code"
          keyboardType="number-pad"
          maxLength={5}
          isRequired
          style={styles.half}
        />
      </View>
      <View>
        <Text type="title-medium">Who pays?</Text>
        <FormRadioGroup control={control} name="owner" aria-label="Who pays?">
          <RadioItem value="me">I do</RadioItem>
          <RadioItem value="company">A company</RadioItem>
        </FormRadioGroup>
      </View>
      <RadioListItemGroup
        ref={plan.ref}
        value={plan.value}
        onChange={plan.choose}
        isInvalid={plan.isInvalid}
        label="Payment plan"
        aria-label="Payment plan"
      >
        <RadioListItem value="monthly" title="Every month" />
        <RadioListItem value="yearly" title="Once a year" />
      </RadioListItemGroup>
      <RadioChipGroup ref={room.ref} value={room.value} onChange={room.choose} aria-label="Room">
        <RadioChip value="kitchen">Kitchen</RadioChip>
        <RadioChip value="bathroom">Bathroom</RadioChip>
        <RadioChip value="bedroom">Bedroom</RadioChip>
      </RadioChipGroup>
      <MultiSelectChipGroup
        ref={days.ref}
        value={days.value}
        onChange={days.choose}
        aria-label="Days"
      >
        <Row>
          <MultiSelectChip value="monday">Monday</MultiSelectChip>
          <MultiSelectChip value="tuesday">Tuesday</MultiSelectChip>
          <MultiSelectChip value="friday">Friday</MultiSelectChip>
        </Row>
      </MultiSelectChipGroup>
      <FormDatePicker
        {...onBackground}
        name="moveIn"
        label="Move-in date"
        supportingText="The manager approves it"
        isRequired
      />
      <FormTextField {...onBackground} name="notes" label="Notes" multiline />
      <Checkbox
        ref={terms.ref}
        isChecked={terms.value}
        onChange={terms.choose}
        isInvalid={terms.isInvalid}
        text="I agree to the terms"
      />
    </View>
  );
};

/**
 * Both halves have flex 1, so the state and the ZIP code share the width of the row evenly,
 * whatever they contain, once the gap is taken off.
 */
const styles = StyleSheet.create((theme) => ({
  fields: { gap: theme.spacing.md },
  sideBySide: { flexDirection: 'row', gap: theme.spacing.xs },
  half: { flex: 1 },
}));
