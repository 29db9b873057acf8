import { useIsFocused } from 'expo-router';
import { useRef, useState } from 'react';
import { useFormState, useWatch } from 'react-hook-form';
import { useTranslation } from 'react-i18next';
import { z } from 'zod';
import { useWhen } from '@/shared/hooks/use-when';
import { i18n } from '@/shared/localization/i18n';
import { AddressErrors } from '../address/address-errors';
import { useAddressStore } from '../address/address-store';
import { AddressSuggestionDialog } from '../address/address-suggestion-dialog';
import { fillAddress } from '../address/fill-address';
import { useAddressCheck } from '../address/use-address-check';
import { compareCityStateZip } from '../compare-addresses';
import { FieldGroup } from '../controls/field-group';
import { useModalForm } from '../edit/use-modal-form';
import { useBuyFlowForm } from '../flow/buy-flow-form';
import {
  getAddressSchema,
  getPolicyholderSchema,
  personFields,
  phonePatterns,
  type BuyFlowFormValues,
  type InsuredAddress,
} from '../form-schemas';
import { PolicyHolderEditForm, PropertyAddressEditForm } from '../people/insured-details-fields';
import { AddressDialogType, BuyFlowModalName } from '../purchase-names';
import { PurchaseModal, useReturnToPurchase } from './purchase-modal';

const getInsuredDetailsSchema = () => {
  const t = i18n.getFixedT(null, 'rentersInsurance', 'errors.validation');
  return getPolicyholderSchema().extend({
    phoneNumber: z
      .string()
      .min(1, t('phoneNumberRequired'))
      .regex(phonePatterns.northAmerican, t('invalidPhoneFormat'))
      .regex(phonePatterns.tenDigits, t('phoneNumberMust10Digits')),
    address: getAddressSchema(),
  });
};

const isSameAddress = (one: InsuredAddress, other: InsuredAddress) =>
  JSON.stringify({ ...one, verified: true }) === JSON.stringify({ ...other, verified: true });

/** Who is insured and where. An address counts once the server or the resident has confirmed it. */
export function EditInsuredDetails() {
  const { t } = useTranslation('rentersInsurance', { keyPrefix: 'singleStepBuyFlow' });
  const purchase = useBuyFlowForm();
  const returnToPurchase = useReturnToPurchase();
  const [policyholder] = useState(() => purchase.getValues('policyholder'));
  // The saved address, or the one that the resident has chosen in the first dialog.
  const [original, setOriginal] = useState(() =>
    fillAddress(purchase.getValues('property.address')),
  );
  const [scrubResult, setScrubResult] = useState(() => purchase.getValues('scrubResult'));
  // Until the first "Save", the dialog shows the result of the check on the purchase's screen.
  const [isOwnCheck, setIsOwnCheck] = useState(false);

  const take = (address: InsuredAddress) =>
    returnToPurchase(() => purchase.setValue('property.address', address));
  const checkAddress = useAddressCheck();
  const { form, ...saving } = useModalForm({
    getSchema: getInsuredDetailsSchema,
    defaultValues: {
      ...Object.fromEntries(personFields.map((name) => [name, policyholder[name] ?? ''])),
      address: original,
    },
    isCheckedAtOnce: true,
    save: async ({ address, ...person }) => {
      for (const name of personFields) purchase.setValue(`policyholder.${name}`, person[name]);
      if (isVerified) return take({ ...address, verified: true });
      setIsOwnCheck(true);
      const outcome = await checkAddress(address, {
        readAddress: () => form.getValues('address'),
        onConfirmed: take,
      });
      if (outcome !== undefined) setScrubResult(outcome);
    },
  });
  const { control } = form;
  const entered = fillAddress(useWatch({ control, name: 'address' }));
  const isChanged = !isSameAddress(entered, original);
  const isVerified = original.verified && !isChanged;
  const refusal = !isVerified && scrubResult?.valid === false ? scrubResult : undefined;
  const { errors } = useFormState({ control, name: 'emailAddress' });

  const fill = (address: InsuredAddress) => {
    setOriginal(address);
    form.setValue('address', address, { shouldValidate: true });
  };
  const trackingIdPrefix = 'ri-single-step-edit-insured';
  return (
    <PurchaseModal
      title={t('editInsuredDetails.title')}
      stepName={BuyFlowModalName.InsuredDetailsEdit}
      onSave={saving.onSave}
      // An address that was refused can't be saved again until it changes.
      saveDisabled={saving.saveDisabled || (refusal !== undefined && !isChanged)}
      saveTrackingId="ri-single-step-edit-insured-details-save-button"
    >
      <AddressSuggestionDialog originalAddress={entered} updateAddress={isOwnCheck ? take : fill} />
      <OpenDialogAbout address={original} scrubResult={scrubResult} />
      <FieldGroup>
        <PolicyHolderEditForm
          control={control}
          trackingIdPrefix={trackingIdPrefix}
          isEmailFixed={!errors.emailAddress}
        />
        <PropertyAddressEditForm
          control={control}
          trackingIdPrefix={trackingIdPrefix}
          errorComponent={refusal && <AddressErrors {...refusal} />}
        />
      </FieldGroup>
    </PurchaseModal>
  );
}

type Finding = { address: InsuredAddress; scrubResult: BuyFlowFormValues['scrubResult'] };

/** Opens the dialog once with what the check on the purchase's screen has found. */
function OpenDialogAbout({ address, scrubResult }: Finding) {
  const isFocused = useIsFocused();
  const isOpened = useRef(false);
  // Rendered after the dialog, which clears its store when the screen comes to the front.
  useWhen(isFocused, () => {
    if (isOpened.current) return;
    isOpened.current = true;
    if (!scrubResult || address.verified) return;
    const { valid, address: found } = scrubResult;
    const { setData } = useAddressStore.getState();
    if (!valid) setData({ addressDialogType: AddressDialogType.ErrorDialog, addressInvalid: true });
    else if (!compareCityStateZip(address, found)) {
      setData({
        addressDialogType: AddressDialogType.SuggestionDialog,
        suggestedAddress: { ...found, address2: address.address2, verified: true },
      });
    }
  });
  return null;
}
