import { Text } from 'design-system';
import { useFormContext, useWatch } from 'react-hook-form';
import { useTranslation } from 'react-i18next';
import { StyleSheet } from 'react-native-unistyles';
import { PostalAddressFields } from '@/shared/forms/postal-address-fields';
import { needsState, regionItems } from '@/shared/localization/countries';
import { ReadOnlyDisclaimer } from '../editor/read-only-disclaimer';
import type { MailingAddressValues } from './mailing-address-schema';

type MailingAddressFormProps = {
  readOnly: boolean;
  residencyId: string;
  /** The street of the home that the address belongs to. */
  unitAddress?: string;
};

export function MailingAddressForm({
  readOnly,
  residencyId,
  unitAddress,
}: MailingAddressFormProps) {
  const { t } = useTranslation('account', { keyPrefix: 'addressPage' });
  const { control, setValue, clearErrors } = useFormContext<MailingAddressValues>();
  const country = useWatch({ control, name: 'country' });
  const forgetState = () => {
    setValue('state', '', { shouldDirty: true });
    clearErrors('state');
  };
  return (
    <>
      <ReadOnlyDisclaimer {...{ readOnly, residencyId }} />
      {unitAddress && (
        <Text type="title-medium" style={styles.title}>
          {t('formUnitAddress', { unitAddress })}
        </Text>
      )}
      <PostalAddressFields<MailingAddressValues>
        isReadOnly={readOnly}
        address1={{
          name: 'address1',
          label: t('label.address1'),
          trackingId: 'address1-input',
          isRequired: true,
        }}
        address2={{
          name: 'address2',
          label: t('label.address2'),
          trackingId: 'address2-input',
        }}
        city={{
          name: 'city',
          label: t('label.city'),
          trackingId: 'city-input',
          isRequired: true,
        }}
        state={{
          name: 'state',
          label: t('label.state'),
          trackingId: 'state-input',
          isRequired: needsState(country),
          items: regionItems(country),
        }}
        postalCode={{
          name: 'postalCode',
          label: t('label.zipCode'),
          trackingId: 'postalCode-input',
          isRequired: true,
        }}
        country={{
          name: 'country',
          label: t('label.country'),
          trackingId: readOnly ? 'country-text-field-input' : 'country-dropdown-input',
          onValueChange: forgetState,
        }}
      />
    </>
  );
}

const styles = StyleSheet.create((theme) => ({
  title: { textAlign: 'center', paddingBottom: theme.spacing.sm },
}));
