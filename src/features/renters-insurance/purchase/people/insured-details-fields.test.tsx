import { fireEvent, render, screen } from '@testing-library/react-native';
import { Button } from 'design-system';
import { z } from 'zod';
import { useForm } from '@/shared/forms/use-form';
import { useSubmit } from '@/shared/forms/use-submit';
import { initializeLocalization } from '@/shared/localization/i18n';
import { texts } from '@/start-up/texts';
import { getAddressSchema, getPolicyholderSchema } from '../form-schemas';
import { PolicyHolderEditForm, PropertyAddressEditForm } from './insured-details-fields';

beforeAll(() => initializeLocalization(texts));

function Details({ save }: { save: (details: object) => void }) {
  const form = useForm({
    schema: getPolicyholderSchema().extend({ address: z.lazy(getAddressSchema) }),
    defaultValues: {
      firstName: 'Maya',
      lastName: '',
      phoneNumber: '',
      emailAddress: 'maya@example.com',
      address: { address1: '2418 NE Alder Street', city: '', state: 'OR', verified: false },
    },
  });
  const { submit } = useSubmit(form, save);
  return (
    <>
      <PolicyHolderEditForm control={form.control} />
      <PropertyAddressEditForm control={form.control} />
      <Button text="Save" onPress={submit} />
    </>
  );
}

const type = (label: string, text: string) =>
  fireEvent.changeText(screen.getByLabelText(new RegExp(`^${label}`)), text);

test('who is insured and where is one record', async () => {
  const save = jest.fn();
  await render(<Details save={save} />);
  await type('Last name', ' Okafor ');
  await type('Phone number', '+1 (503) 555-0142');
  await type('City', 'Portland');
  await type('Zip code', '9721');
  await fireEvent.press(screen.getByText('Save'));
  screen.getByText('Please enter a valid 5-digit postal code');
  await type('Zip code', '97212');
  await fireEvent.press(screen.getByText('Save'));
  expect(save).toHaveBeenCalledWith({
    firstName: 'Maya',
    lastName: 'Okafor',
    phoneNumber: '5035550142',
    emailAddress: 'maya@example.com',
    address: {
      address1: '2418 NE Alder Street',
      address2: '',
      city: 'Portland',
      state: 'OR',
      postalCode: '97212',
      verified: false,
    },
  });
});
