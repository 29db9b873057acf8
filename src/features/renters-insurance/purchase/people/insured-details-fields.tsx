import { Text } from 'design-system';
import type { ReactNode } from 'react';
import type { Control } from 'react-hook-form';
import { useTranslation } from 'react-i18next';
import { AddressFields } from '../address/address-fields';
import { FieldGroup } from '../edit/field-group';
import type { EnteredAddress } from '../form-schemas';
import { EmailInput, NameInput, PhoneNumberInput } from './person-fields';

/** Who is insured and where, in one form. */
type InsuredDetails = {
  firstName: string;
  lastName: string;
  phoneNumber: string;
  emailAddress: string;
  address: EnteredAddress;
};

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
  return (
    <FieldGroup>
      <Text type="title-medium">{t('policyHolder')}</Text>
      <NameInput
        control={control}
        name="firstName"
        label={t('firstName')}
        trackingId={`${id}-first-name`}
      />
      <NameInput
        control={control}
        name="lastName"
        label={t('lastName')}
        trackingId={`${id}-last-name`}
      />
      <PhoneNumberInput
        control={control}
        name="phoneNumber"
        label={t('phoneNumber')}
        trackingId={`${id}-phone`}
      />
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
  return (
    <FieldGroup>
      <Text type="title-medium">{t('propertyAddress')}</Text>
      {errorComponent}
      <AddressFields
        control={control}
        address1={{
          name: 'address.address1',
          label: t('address1'),
          trackingId: `${id}-address1`,
        }}
        address2={{
          name: 'address.address2',
          label: t('address2'),
          trackingId: `${id}-address2`,
        }}
        city={{ name: 'address.city', label: t('city'), trackingId: `${id}-city` }}
        state={{ name: 'address.state', label: t('state'), trackingId: `${id}-state` }}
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
