/*
 * Edits the policyholder's personal fields in a form separate from the purchase's. The fields are
 * copied once on opening, checked at once, and written back one by one on "Save", just before the
 * screen returns to the policyholder step.
 */
import { useState } from 'react';
import { useFormState } from 'react-hook-form';
import { useTranslation } from 'react-i18next';
import { useBuyFlowForm } from '../flow/buy-flow-form';
import { getPolicyholderSchema, personFields } from '../form-schemas';
import { EmailInput, NameInput, PhoneNumberInput } from '../people/person-fields';
import { BuyFlowModalName } from '../purchase-names';
import { EditScreen } from './edit-screen';
import { FieldGroup } from '../controls/field-group';
import { useModalForm, useReturnToStep } from './use-modal-form';

export function EditPolicyholder() {
  const { t } = useTranslation('rentersInsurance', { keyPrefix: 'steps.editPolicyholder' });
  const { getValues, setValue } = useBuyFlowForm();
  const returnToStep = useReturnToStep('policyholder-details');
  // Read once, so later renders don't take the first values from a purchase that has changed
  // meanwhile.
  const [policyholder] = useState(() => getValues('policyholder'));
  const {
    form: { control },
    ...saving
  } = useModalForm({
    getSchema: getPolicyholderSchema,
    defaultValues: Object.fromEntries(personFields.map((name) => [name, policyholder[name] ?? ''])),
    isCheckedAtOnce: true,
    save: (values) =>
      returnToStep(() => {
        // Field by field, because setting `policyholder` as a whole would drop what else it holds,
        // such as the roommates and the billing address.
        for (const name of personFields) setValue(`policyholder.${name}`, values[name]);
      }),
  });
  // The check on opening fills this in: an invalid address unlocks its field without a touch, and
  // the field locks again once the error is gone.
  const { errors } = useFormState({ control, name: 'emailAddress' });

  // One name serves as the form's path and as the key of the label, so a new person field also
  // needs a text of that name.
  const field = (name: (typeof personFields)[number]) => ({ control, name, label: t(name) });
  return (
    <EditScreen title={t('title')} stepName={BuyFlowModalName.PolicyholderDetailsEdit} {...saving}>
      <FieldGroup>
        <NameInput {...field('firstName')} trackingId="ri-first-name-text-field" />
        <NameInput {...field('lastName')} trackingId="ri-last-name-text-field" />
        <PhoneNumberInput {...field('phoneNumber')} trackingId="ri-phone-number-text-field" />
        <EmailInput
          {...field('emailAddress')}
          // The account's address can't be changed here, unless it is invalid.
          isReadOnly={!errors.emailAddress}
          trackingId="ri-email-address-text-field"
        />
      </FieldGroup>
    </EditScreen>
  );
}
