/*
 * Confirms the address to insure before the wizard goes on. "Next" doesn't navigate directly: an
 * unverified address is checked first, and the outcome is kept in the form as scrubResult, from
 * which the error text is derived. A confirmed address is written to the form before the next step
 * opens. The suggestion dialog can also replace the address or send the user to the edit route.
 */
import { ListItemStatusBadgeRow } from 'design-system';
import { useRouter } from 'expo-router';
import { useTranslation } from 'react-i18next';
import { DIALOG_CLOSING_MS } from '@/shared/navigation/use-after-dialog';
import { useIsInFront } from '@/shared/navigation/use-when-in-front';
import { AddressFormControl } from '../../address/address-form-control';
import { AddressSuggestionDialog } from '../../address/address-suggestion-dialog';
import { useAddressCheck } from '../../address/use-address-check';
import { useBuyFlowForm, useBuyFlowValue } from '../../flow/buy-flow-form';
import { getAddressSchema, type InsuredAddress } from '../../form-schemas';
import { InvalidDetails } from '../invalid-details';
import { routeOf } from '../../flow/steps';
import { WizardStep } from '../wizard-step';

export function PropertyInformationRoute() {
  const { t } = useTranslation('rentersInsurance');
  const router = useRouter();
  const { getValues, setValue } = useBuyFlowForm();
  const [address, scrubResult] = useBuyFlowValue(['property.address', 'scrubResult']);
  const isVerified = address?.verified === true;
  // An undefined scrubResult means no check has reported yet, so there is no error. An unverified
  // address with { valid: false } counts as not found, and so does a null result. Once the address
  // is verified, an old result no longer matters.
  const isNotFound = !isVerified && scrubResult !== undefined && !scrubResult?.valid;

  const updateAddress = (chosen: InsuredAddress) => setValue('property.address', chosen);
  const goOn = () => router.navigate(routeOf('policyholder-details'));
  const checkAddress = useAddressCheck();
  const checkAndGoOn = async () => {
    if (isVerified) return goOn();
    // The check takes time, and address is the value from the render in which "Next" was pressed.
    // readAddress asks the form at the moment it is called, so a later edit is seen.
    const outcome = await checkAddress(address, {
      readAddress: () => getValues('property.address'),
      onConfirmed: (confirmed) => {
        updateAddress(confirmed);
        goOn();
      },
    });
    // An undefined outcome leaves the earlier scrubResult as it was, so an error already showing
    // stays.
    if (outcome !== undefined) setValue('scrubResult', outcome);
  };

  const isInFront = useIsInFront();
  const edit = () => router.navigate(`${routeOf('property-information')}/edit`);
  // Waits for the closing time of the dialog before navigating. isInFront is called when the timer
  // fires, not when it is set, so nothing opens if the user has moved to another screen in the
  // meantime.
  const editSoon = () => void setTimeout(() => isInFront() && edit(), DIALOG_CLOSING_MS);

  return (
    <WizardStep
      stepName="property-information"
      title={t('steps.propertyInformation.title')}
      onNext={() => void checkAndGoOn()}
    >
      <AddressSuggestionDialog
        originalAddress={address}
        updateAddress={updateAddress}
        onEdit={editSoon}
      />
      <InvalidDetails
        data={address}
        schema={getAddressSchema()}
        otherFault={isNotFound ? t('errors.validation.addressNotFound') : undefined}
      />
      <AddressFormControl
        address={address}
        trackingId="ri-edit-property-address-button"
        onPress={edit}
      >
        {isVerified && (
          <ListItemStatusBadgeRow
            badges={[
              {
                type: 'success',
                icon: 'check',
                label: t('steps.propertyInformation.addressVerified'),
              },
            ]}
          />
        )}
      </AddressFormControl>
    </WizardStep>
  );
}
