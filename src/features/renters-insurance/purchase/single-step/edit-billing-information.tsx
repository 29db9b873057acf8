import { useTranslation } from 'react-i18next';
import { AddressForm } from '../address/address-form';
import { useBillingAddressForm } from '../edit/edit-billing-information';
import { BuyFlowModalName } from '../purchase-names';
import { PurchaseModal, useReturnToPurchase } from './purchase-modal';

export function EditSingleStepBillingInformation() {
  const { t } = useTranslation('rentersInsurance', { keyPrefix: 'steps.billingAddress' });
  const { form, ...saving } = useBillingAddressForm(useReturnToPurchase());
  return (
    <PurchaseModal
      title={t('title')}
      stepName={BuyFlowModalName.BillingAddressEdit}
      {...saving}
      saveTrackingId="ri-edit-billing-address-save-button"
    >
      <AddressForm control={form.control} />
    </PurchaseModal>
  );
}
