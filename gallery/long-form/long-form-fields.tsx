import {
  MultiSelectChip,
  RadioChip,
  RadioItem,
  RadioListItem,
  Text,
  type OutlinedFieldProps,
} from 'design-system';
import { View } from 'react-native';
import { StyleSheet } from 'react-native-unistyles';
import {
  FormCheckbox,
  FormDatePicker,
  FormDropdownSelect,
  FormFileUploadGroup,
  FormMultiSelectChipGroup,
  FormPhoneField,
  FormRadioChipGroup,
  FormRadioGroup,
  FormRadioListItemGroup,
  FormSwitch,
  FormTextField,
} from '@/shared/forms/form-fields';
import { USStates } from '@/shared/localization/us-states';
import { Row } from '../examples';
import type { LongForm } from './use-long-form';

type LongFormFieldsProps = { form: LongForm; behind?: OutlinedFieldProps['labelBackgroundColor'] };

export const LongFormFields = ({ form: { control, setFocus }, behind }: LongFormFieldsProps) => {
  const onBackground = { control, labelBackgroundColor: behind } as const;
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
        <FormDropdownSelect
          {...onBackground}
          name="state"
          label="State"
          items={USStates}
          displayLabelKey="label"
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
      <FormRadioListItemGroup
        control={control}
        name="plan"
        label="Payment plan"
        aria-label="Payment plan"
      >
        <RadioListItem value="monthly" title="Every month" />
        <RadioListItem value="yearly" title="Once a year" />
      </FormRadioListItemGroup>
      <FormRadioChipGroup control={control} name="room" aria-label="Room">
        <RadioChip value="kitchen">Kitchen</RadioChip>
        <RadioChip value="bathroom">Bathroom</RadioChip>
        <RadioChip value="bedroom">Bedroom</RadioChip>
      </FormRadioChipGroup>
      <FormMultiSelectChipGroup control={control} name="days" aria-label="Days">
        <Row>
          <MultiSelectChip value="monday">Monday</MultiSelectChip>
          <MultiSelectChip value="tuesday">Tuesday</MultiSelectChip>
          <MultiSelectChip value="friday">Friday</MultiSelectChip>
        </Row>
      </FormMultiSelectChipGroup>
      <FormDatePicker
        {...onBackground}
        name="moveIn"
        label="Move-in date"
        supportingText="The manager approves it"
        isRequired
      />
      <View style={styles.switchRow}>
        <Text type="body-large">Remind me</Text>
        <FormSwitch control={control} name="reminders" aria-label="Remind me" />
      </View>
      <FormFileUploadGroup
        control={control}
        name="files"
        maxFiles={2}
        trackingPrefix="long-form"
        dropzoneTitle="Add a confirmation"
        dropzoneSubtitle="PDF or picture"
      />
      <FormTextField {...onBackground} name="notes" label="Notes" multiline />
      <FormCheckbox control={control} name="terms" text="I agree to the terms" />
    </View>
  );
};

const styles = StyleSheet.create((theme) => ({
  fields: { gap: theme.spacing.md },
  sideBySide: { flexDirection: 'row', gap: theme.spacing.xs },
  half: { flex: 1 },
  switchRow: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
}));
