import { DatePicker, OutlinedTextField } from 'design-system';
import { useMemo, useRef } from 'react';
import { useFormContext } from 'react-hook-form';
import { useTranslation } from 'react-i18next';
import { useField } from '@/shared/forms/use-field';
import { readDate } from '@/shared/localization/read-date';
import { writeDate } from '@/shared/localization/write-date';
import { ACCOUNT_NUMBER_MAX_LENGTH, type UtilityInfoValues } from './utility-info-schema';

const names = ['accountNumber', 'serviceStartDate'] as const;

/**
 * One of two fields that are valid only together. When it is left after a change, it is checked, and so is
 * the other if it shows an error that may be gone now.
 */
function useAccountField(name: (typeof names)[number]) {
  const { trigger, getFieldState } = useFormContext<UtilityInfoValues>();
  const field = useField<string, UtilityInfoValues>({ name });
  // Not simply compared with the first value: when something was typed and removed again, it still has to be
  // checked.
  const hasChanged = useRef(false);
  const check = () =>
    void trigger(names.filter((one) => one === name || getFieldState(one).invalid));
  return {
    ...field,
    change: (value: string) => {
      hasChanged.current = true;
      field.change(value);
      // A fault that is shown goes as soon as it is mended.
      if (field.isInvalid) check();
    },
    check,
    leave: () => hasChanged.current && check(),
  };
}

export function AccountNumberInput() {
  const { t } = useTranslation('onboarding', { keyPrefix: 'utilities' });
  const field = useAccountField('accountNumber');
  return (
    <OutlinedTextField
      ref={field.ref}
      label={t('accountNumberLabel')}
      labelBackgroundColor="containerLowest"
      value={field.value}
      maxLength={ACCOUNT_NUMBER_MAX_LENGTH}
      onChangeText={field.change}
      onBlur={field.leave}
      isInvalid={field.isInvalid}
      supportingText={field.error}
      trackingId="utilities-account-number"
    />
  );
}

/** Holds a whole date as the API writes it, and a half one as it was typed. */
export function ServiceStartDateInput() {
  const { t } = useTranslation('onboarding', { keyPrefix: 'utilities' });
  const field = useAccountField('serviceStartDate');
  return (
    <DatePicker
      ref={field.ref}
      label={t('serviceStartDateLabel')}
      labelBackgroundColor="containerLowest"
      placeholder=""
      value={useMemo(() => readDate(field.value), [field.value])}
      onChangeText={field.change}
      onDateSelected={(date) => {
        field.change(writeDate(date));
        field.check();
      }}
      onBlur={field.leave}
      isInvalid={field.isInvalid}
      supportingText={field.error ?? t('serviceStartDateSupportingText')}
      trackingId="utilities-service-start-date"
    />
  );
}
