/*
 * Prefills an address form from the purchase and, on "Save", writes the checked address back
 * before it returns to the payment step. Until then, edits stay in the modal's own form, so
 * leaving the screen changes nothing in the purchase.
 */
import { useTranslation } from 'react-i18next';
import { AddressForm } from '../address/address-form';
import { fillAddress } from '../address/fill-address';
import { useBuyFlowForm } from '../flow/buy-flow-form';
import { getAddressSchema } from '../form-schemas';
import { BuyFlowModalName } from '../purchase-names';
import { EditScreen } from './edit-screen';
import { useModalForm, useReturnToStep } from './use-modal-form';

/** The billing address: the insured home's until another one is saved. */
export function useBillingAddressForm(leave: (takeAlong: () => void) => void) {
  const { getValues, setValue } = useBuyFlowForm();
  return useModalForm({
    getSchema: getAddressSchema,
    defaultValues: fillAddress(
      getValues('policyholder.billingAddress') ?? getValues('property.address'),
    ),
    isCheckedAtOnce: true,
    // `leave` runs its callback before it navigates, and just the first time, so a second press
    // neither writes again nor goes back twice.
    save: (address) => leave(() => setValue('policyholder.billingAddress', address)),
  });
}

export function EditBillingInformation() {
  const { t } = useTranslation('rentersInsurance', { keyPrefix: 'steps.billingAddress' });
  const { form, ...saving } = useBillingAddressForm(useReturnToStep('payment-information'));
  return (
    <EditScreen title={t('title')} stepName={BuyFlowModalName.BillingAddressEdit} {...saving}>
      <AddressForm control={form.control} />
    </EditScreen>
  );
}
