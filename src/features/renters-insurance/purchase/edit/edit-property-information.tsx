/*
 * Edits the insured address and has it checked before it replaces the one in the purchase. An
 * unchanged, verified address goes straight back, while any other goes to the address check, which
 * either hands over a confirmed address or leaves a result to show here. The suggestion dialog can
 * end the edit too, through the same function as the check.
 */
import { useState } from 'react';
import { useFormState, useWatch } from 'react-hook-form';
import { useTranslation } from 'react-i18next';
import { AddressErrors } from '../address/address-errors';
import { AddressForm } from '../address/address-form';
import { AddressSuggestionDialog } from '../address/address-suggestion-dialog';
import { fillAddress } from '../address/fill-address';
import { useAddressCheck } from '../address/use-address-check';
import { useBuyFlowForm } from '../flow/buy-flow-form';
import { getAddressSchema, type InsuredAddress } from '../form-schemas';
import { BuyFlowModalName } from '../purchase-names';
import { EditScreen } from './edit-screen';
import { FieldGroup } from '../controls/field-group';
import { useModalForm, useReturnToStep } from './use-modal-form';

/** The insured address. Only one that the server or the resident has confirmed replaces the last one. */
export function EditPropertyInformation() {
  const { t } = useTranslation('rentersInsurance');
  const purchase = useBuyFlowForm();
  const returnToStep = useReturnToStep('property-information');
  // Fixed on opening: `verified` has to describe the address that `isDirty` compares with.
  const [original] = useState(() => fillAddress(purchase.getValues('property.address')));
  // An earlier result matters just for an address that isn't verified, so a refusal is on show
  // again when the screen is reopened.
  const [scrubResult, setScrubResult] = useState(() =>
    original.verified ? undefined : purchase.getValues('scrubResult'),
  );

  // The check and the dialog share this, and `returnToStep` acts once, so whichever confirms first
  // decides.
  const take = (address: InsuredAddress) =>
    returnToStep(() => purchase.setValue('property.address', address));
  const checkAddress = useAddressCheck();
  const { form, onSave, saveDisabled } = useModalForm({
    getSchema: getAddressSchema,
    defaultValues: original,
    isCheckedAtOnce: true,
    save: async (address) => {
      // There is nothing to write, so the callback is empty and no request is made.
      if (isVerified) return returnToStep(() => {});
      const outcome = await checkAddress(address, {
        readAddress: form.getValues,
        onConfirmed: take,
      });
      // Without an outcome, the last result stays as it is.
      if (outcome !== undefined) setScrubResult(outcome);
    },
  });
  const { isDirty } = useFormState({ control: form.control });
  const entered = useWatch({ control: form.control }) as InsuredAddress;
  // The flag belongs to the original values: changing the street makes the form dirty and the flag
  // worthless, typing the old street again restores both.
  const isVerified = original.verified && !isDirty;
  const refusal = !isVerified && scrubResult?.valid === false ? scrubResult : undefined;

  return (
    <EditScreen
      title={t('steps.editPropertyInformation.title')}
      stepName={BuyFlowModalName.PropertyInformationEdit}
      onSave={onSave}
      // An address that was refused can't be saved again until it changes.
      saveDisabled={saveDisabled || (refusal !== undefined && !isDirty)}
    >
      <AddressSuggestionDialog originalAddress={entered} updateAddress={take} />
      <FieldGroup>
        {refusal && <AddressErrors {...refusal} />}
        <AddressForm control={form.control} />
      </FieldGroup>
    </EditScreen>
  );
}
