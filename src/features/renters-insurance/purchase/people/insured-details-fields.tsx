import { Text } from 'design-system';
import type { ReactNode } from 'react';
import type { Control } from 'react-hook-form';
import { useTranslation } from 'react-i18next';
import { AddressFields } from '../address/address-fields';
import { FieldGroup } from '../controls/field-group';
import type { EnteredAddress, personFields } from '../form-schemas';
import { EmailInput, NameInput, PhoneNumberInput } from './person-fields';

/** Who is insured and where, in one form. */
type InsuredDetails = Record<(typeof personFields)[number], string> & { address: EnteredAddress };

type InsuredDetailsFieldsProps<Output> = {
  control: Control<InsuredDetails, unknown, Output>;
  trackingIdPrefix?: string;
};

export function PolicyHolderEditForm<Output>({
  control,
  trackingIdPrefix: id = 'ri-policy-holder',
  isEmailFixed = true,
}: InsuredDetailsFieldsProps<Output> & {
  /** The account's address isn't changed here, unless it is faulty. */
  isEmailFixed?: boolean;
}) {
  const { t } = useTranslation('rentersInsurance', {
    keyPrefix: 'singleStepBuyFlow.editInsuredDetails',
  });
  const field = (name: 'firstName' | 'lastName' | 'phoneNumber') => ({
    control,
    name,
    label: t(name),
  });
  return (
    <FieldGroup>
      <Text type="title-medium">{t('policyHolder')}</Text>
      <NameInput {...field('firstName')} trackingId={`${id}-first-name`} />
      <NameInput {...field('lastName')} trackingId={`${id}-last-name`} />
      <PhoneNumberInput {...field('phoneNumber')} trackingId={`${id}-phone`} />
      <EmailInput
        control={control}
        name="emailAddress"
        label={t('email')}
        isDisabled={isEmailFixed}
        trackingId={`${id}-email`}
      />
    </FieldGroup>
  );
}

export function PropertyAddressEditForm<Output>({
  control,
  trackingIdPrefix: id = 'ri-property-address',
  errorComponent,
}: InsuredDetailsFieldsProps<Output> & {
  /** What the server has against the address. */
  errorComponent?: ReactNode;
}) {
  const { t } = useTranslation('rentersInsurance', {
    keyPrefix: 'singleStepBuyFlow.editInsuredDetails',
  });
  const field = (part: 'address1' | 'address2' | 'city' | 'state') => ({
    name: `address.${part}` as const,
    label: t(part),
    trackingId: `${id}-${part}`,
  });
  return (
    <FieldGroup>
      <Text type="title-medium">{t('propertyAddress')}</Text>
      {errorComponent}
      <AddressFields
        control={control}
        address1={field('address1')}
        address2={field('address2')}
        city={field('city')}
        state={field('state')}
        postalCode={{
          name: 'address.postalCode',
          label: t('zipCode'),
          maxLength: 5,
          trackingId: `${id}-postal-code`,
        }}
      />
    </FieldGroup>
  );
}
