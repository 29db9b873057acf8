import type { Control } from 'react-hook-form';
import { useTranslation } from 'react-i18next';
import { addressAutofill } from '@/shared/forms/address-autofill';
import type { EnteredAddress, InsuredAddress } from '../form-schemas';
import { AddressFields } from './address-fields';

type AddressFormProps = { control: Control<EnteredAddress, unknown, InsuredAddress> };

export function AddressForm({ control }: AddressFormProps) {
  const { t } = useTranslation('rentersInsurance', { keyPrefix: 'steps.propertyInformation' });
  return (
    <AddressFields
      control={control}
      address1={{ name: 'address1', label: t('address1'), trackingId: 'ri-address1-text-field' }}
      address2={{ name: 'address2', label: t('address2'), trackingId: 'ri-address2-text-field' }}
      city={{
        name: 'city',
        label: t('city'),
        autoComplete: addressAutofill.city,
        textContentType: 'addressCity',
        trackingId: 'ri-city-text-field',
      }}
      state={{ name: 'state', label: t('state'), trackingId: 'ri-state-dropdown' }}
      postalCode={{
        name: 'postalCode',
        label: t('postalCode'),
        trackingId: 'ri-postal-code-text-field',
      }}
    />
  );
}
