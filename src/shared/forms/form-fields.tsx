import {
  Checkbox,
  DatePicker,
  DropdownSelect,
  FileUploadGroup,
  halfDate,
  MultiSelectChipGroup,
  OutlinedTextField,
  RadioChipGroup,
  RadioGroup,
  RadioListItemGroup,
  Switch,
  Text,
  useFileUploadPicker,
  type FileUploadItem,
} from 'design-system';
import type { ComponentProps, ReactNode } from 'react';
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

export const FormDropdownSelect = <
  LabelKey extends string,
  Values extends FieldValues,
  Output = Values,
>({
  name,
  control,
  supportingText,
  ...props
}: FieldOf<Values, Typed, Output> &
  Bound<ComponentProps<typeof DropdownSelect<string, LabelKey>>, 'onValueChange'>) => {
  const field = useField<Typed, Values, Output>({ name, control });
  return (
    <DropdownSelect
      {...props}
      ref={field.ref}
      value={field.value}
      onValueChange={field.change}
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
  return (
    <DatePicker
      {...props}
      ref={field.ref}
      value={field.value}
      onChangeText={(text) => field.change(text ? halfDate() : undefined)}
      onDateSelected={field.choose}
      onBlur={field.leave}
      isInvalid={field.isInvalid}
      supportingText={field.error ?? supportingText}
    />
  );
};

type WithMessage = { supportingText?: string };

/** A control that has no line of its own for what is wrong with it. */
const Described = ({
  field: { error, isInvalid },
  supportingText,
  children,
}: WithMessage & { field: { error?: string; isInvalid: boolean }; children: ReactNode }) => {
  const message = error ?? supportingText;
  return (
    <View>
      {children}
      {message && (
        <Text
          type="body-small"
          color={isInvalid ? 'errorText' : 'onSurfaceVariant'}
          aria-live={isInvalid ? 'polite' : undefined}
          style={styles.message}
        >
          {message}
        </Text>
      )}
    </View>
  );
};

export const FormRadioGroup = <Values extends FieldValues, Output = Values>({
  name,
  control,
  supportingText,
  ...props
}: FieldOf<Values, Typed, Output> & Bound<ComponentProps<typeof RadioGroup>> & WithMessage) => {
  const field = useField<Typed, Values, Output>({ name, control });
  return (
    <Described field={field} supportingText={supportingText}>
      <RadioGroup
        {...props}
        ref={field.ref}
        value={field.value ?? undefined}
        onChange={field.choose}
        isInvalid={field.isInvalid}
      />
    </Described>
  );
};

export const FormRadioListItemGroup = <Values extends FieldValues, Output = Values>({
  name,
  control,
  supportingText,
  ...props
}: FieldOf<Values, Typed, Output> &
  Bound<ComponentProps<typeof RadioListItemGroup>, 'defaultValue'> &
  WithMessage) => {
  const field = useField<Typed, Values, Output>({ name, control });
  return (
    <Described field={field} supportingText={supportingText}>
      <RadioListItemGroup
        {...props}
        ref={field.ref}
        value={field.value ?? undefined}
        onChange={field.choose}
        isInvalid={field.isInvalid}
      />
    </Described>
  );
};

export const FormCheckbox = <Values extends FieldValues, Output = Values>({
  name,
  control,
  supportingText,
  ...props
}: FieldOf<Values, boolean | undefined, Output> &
  Bound<ComponentProps<typeof Checkbox>, 'isChecked'> &
  WithMessage) => {
  const field = useField<boolean | undefined, Values, Output>({ name, control });
  return (
    <Described field={field} supportingText={supportingText}>
      <Checkbox
        {...props}
        ref={field.ref}
        isChecked={field.value ?? false}
        onChange={field.choose}
        isInvalid={field.isInvalid}
      />
    </Described>
  );
};

export const FormSwitch = <Values extends FieldValues, Output = Values>({
  name,
  control,
  ...props
}: FieldOf<Values, boolean | undefined, Output> &
  Bound<ComponentProps<typeof Switch>, 'onToggle'>) => {
  const field = useField<boolean | undefined, Values, Output>({ name, control });
  return <Switch {...props} ref={field.ref} value={field.value ?? false} onToggle={field.choose} />;
};

export const FormRadioChipGroup = <Values extends FieldValues, Output = Values>({
  name,
  control,
  supportingText,
  ...props
}: FieldOf<Values, Typed, Output> & Bound<ComponentProps<typeof RadioChipGroup>> & WithMessage) => {
  const field = useField<Typed, Values, Output>({ name, control });
  return (
    <Described field={field} supportingText={supportingText}>
      <RadioChipGroup
        {...props}
        style={[styles.chips, props.style]}
        ref={field.ref}
        value={field.value ?? ''}
        onChange={field.choose}
      />
    </Described>
  );
};

export const FormMultiSelectChipGroup = <Values extends FieldValues, Output = Values>({
  name,
  control,
  supportingText,
  ...props
}: FieldOf<Values, string[] | undefined, Output> &
  Bound<ComponentProps<typeof MultiSelectChipGroup>> &
  WithMessage) => {
  const field = useField<string[] | undefined, Values, Output>({ name, control });
  return (
    <Described field={field} supportingText={supportingText}>
      <MultiSelectChipGroup
        {...props}
        style={[styles.chips, props.style]}
        ref={field.ref}
        value={field.value ?? []}
        onChange={field.choose}
      />
    </Described>
  );
};

/** Files that wait for the form to be sent. Its owner uploads them. */
export const FormFileUploadGroup = <Values extends FieldValues, Output = Values>({
  name,
  control,
  supportingText,
  allowedTypes,
  ...props
}: FieldOf<Values, FileUploadItem[] | undefined, Output> &
  Bound<ComponentProps<typeof FileUploadGroup>, 'files' | 'onPickFiles' | 'onDeleteFile'> &
  WithMessage & { allowedTypes?: string[] }) => {
  const field = useField<FileUploadItem[] | undefined, Values, Output>({ name, control });
  const files = field.value ?? [];
  const { pickFiles } = useFileUploadPicker({ allowedTypes, multiple: props.maxFiles !== 1 });
  return (
    <Described field={field} supportingText={supportingText}>
      <FileUploadGroup
        {...props}
        ref={field.ref}
        files={files}
        onPickFiles={async () => {
          const picked = await pickFiles();
          if (picked.files.length > 0) field.choose([...files, ...picked.files]);
        }}
        onDeleteFile={(id) => field.choose(files.filter((file) => file.id !== id))}
      />
    </Described>
  );
};

const styles = StyleSheet.create((theme) => ({
  // Chips reach down to their edge, unlike rows.
  chips: { paddingBottom: theme.spacing.xxs },
  message: { paddingHorizontal: theme.spacing.md, paddingTop: theme.spacing.xxs },
}));
