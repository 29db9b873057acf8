import { useTranslation } from 'react-i18next';
import { useBuyFlowForm } from '../flow/buy-flow-form';
import { getRoommateSchema } from '../form-schemas';
import { NameInput } from '../people/person-fields';
import { BuyFlowModalName } from '../purchase-names';
import { EditScreen } from './edit-screen';
import { FieldGroup } from '../controls/field-group';
import { useModalForm, useReturnToStep } from './use-modal-form';

/** Somebody who isn't in the lease and is to be covered too. */
export function AddNewResidentForm() {
  const { t } = useTranslation('rentersInsurance', {
    keyPrefix: 'steps.additionalOccupantsCovered',
  });
  const { getValues, setValue } = useBuyFlowForm();
  const returnToStep = useReturnToStep('additional-occupants-covered');
  const { form, ...saving } = useModalForm({
    getSchema: getRoommateSchema,
    defaultValues: {
      firstName: '',
      lastName: '',
      includedInPolicy: true,
      rentersInsuranceId: '',
      tenantId: null,
    },
    save: (resident) =>
      returnToStep(() => {
        const { roommates, rentersInsuranceId } = getValues('policyholder');
        setValue('policyholder.roommates', [
          ...(roommates ?? []),
          { ...resident, rentersInsuranceId },
        ]);
      }),
  });
  const field = (name: 'firstName' | 'lastName') => ({
    control: form.control,
    name,
    label: t(name),
  });
  return (
    <EditScreen
      title={t('addAnotherResident')}
      stepName={BuyFlowModalName.AdditionalOccupantsCoveredEdit}
      {...saving}
    >
      <FieldGroup>
        <NameInput {...field('firstName')} trackingId="ri-new-roommate-first-name-text-field" />
        <NameInput {...field('lastName')} trackingId="ri-new-roommate-last-name-text-field" />
      </FieldGroup>
    </EditScreen>
  );
}
