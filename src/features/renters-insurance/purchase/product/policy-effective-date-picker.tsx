import { DatePicker, Skeleton } from 'design-system';
import { useMemo } from 'react';
import { useTranslation } from 'react-i18next';
import { useField } from '@/shared/forms/use-field';
import { readDate } from '@/shared/localization/read-date';
import { writeDate } from '@/shared/localization/write-date';
import { useBuyFlowForm } from '../flow/buy-flow-form';
import type { BuyFlowFormValues } from '../form-schemas';
import { useSetBuyFlowNavigationDisabled } from '../flow/navigation-lock';
import { useCreateBuyFlowValidationErrorEvent } from '../flow/use-create-buy-flow-validation-error-event';
import { useStartDates } from './use-start-dates';

const name = 'policy.effectiveDate';

export function PolicyEffectiveDatePicker() {
  const { t } = useTranslation('rentersInsurance', { keyPrefix: name });
  const { setValue, trigger } = useBuyFlowForm();
  const field = useField<string, BuyFlowFormValues>({ name });
  const { earliest, latest, isKnown } = useStartDates();
  useSetBuyFlowNavigationDisabled(!isKnown || field.isInvalid);
  useCreateBuyFlowValidationErrorEvent({
    data: { effective_date: field.value },
    invalid: field.isInvalid,
    pause: !isKnown,
  });
  const value = useMemo(() => readDate(field.value), [field.value]);

  if (!isKnown) return <Skeleton style={{ height: 56 }} />;
  return (
    <DatePicker
      ref={field.ref}
      label={t('label')}
      placeholder={t('placeholder')}
      labelBackgroundColor="containerLowest"
      value={value}
      initialDateSelected={readDate(earliest)}
      minDate={readDate(earliest)}
      maxDate={readDate(latest)}
      // Typing doesn't validate: an incomplete date is no error until the field is left.
      onChangeText={(text) => setValue(name, text)}
      onDateSelected={(day) => setValue(name, writeDate(day), { shouldValidate: true })}
      onBlur={() => void trigger(name)}
      isInvalid={field.isInvalid}
      supportingText={field.error}
      trackingId="ri-coverage-date-picker"
    />
  );
}
