/*
 * Shows the postal address fields twice, once to edit and once to read, each with a form of its
 * own filled from the same stored address. The country drives the state field: its value picks the
 * list of regions, and changing it empties the state.
 */
import { useForm, FormProvider, useWatch } from 'react-hook-form';
import { PostalAddressFields } from '@/shared/forms/postal-address-fields';
import { regionItems } from '@/shared/localization/countries';
import { Example, Examples } from '../examples';

const stored = {
  address1: '12 Harbour Street',
  address2: '',
  city: 'Toronto',
  state: 'ON',
  postalCode: 'M5H 2N2',
  country: 'CA',
};

/**
 * part('city', 'City', true) gives the trackingId 'city-input'. `Name` keeps the literal type
 * 'city' instead of string, so the name can be checked against the keys of `stored`.
 */
const part = <Name extends string>(name: Name, label: string, isRequired = false) => ({
  name,
  label,
  isRequired,
  trackingId: `${name}-input`,
});

const Address = ({ isReadOnly = false }) => {
  const form = useForm({ defaultValues: stored });
  const country = useWatch({ control: form.control, name: 'country' });
  return (
    <FormProvider {...form}>
      <PostalAddressFields<typeof stored>
        isReadOnly={isReadOnly}
        address1={part('address1', 'Address 1', true)}
        address2={part('address2', 'Address 2')}
        city={part('city', 'City', true)}
        state={{ ...part('state', 'State/Province'), items: regionItems(country) }}
        postalCode={part('postalCode', 'Zip code', true)}
        country={{
          ...part('country', 'Country'),
          // 'ON' belongs to the regions of 'CA'; kept under another country, it could be a value
          // its list doesn't have.
          onValueChange: () => form.setValue('state', ''),
        }}
      />
    </FormProvider>
  );
};

export default function AddressPage() {
  return (
    <Examples title="Address">
      <Example title="Any country">
        <Address />
      </Example>
      <Example title="Only to read">
        <Address isReadOnly />
      </Example>
    </Examples>
  );
}
