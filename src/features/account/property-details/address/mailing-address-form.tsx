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
        address1={{ ...field('address1', t('label.address1'), 'address1-input'), isRequired: true }}
        address2={field('address2', t('label.address2'), 'address2-input')}
        city={{ ...field('city', t('label.city'), 'city-input'), isRequired: true }}
        state={{
          ...field('state', t('label.state'), 'state-input'),
          isRequired: needsState(country),
          items: regionItems(country),
        }}
        postalCode={{
          ...field('postalCode', t('label.zipCode'), 'postalCode-input'),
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

const field = (name: keyof MailingAddressValues, label: string, trackingId: string) => ({
  name,
  label,
  trackingId,
});

const styles = StyleSheet.create((theme) => ({
  title: { textAlign: 'center', paddingBottom: theme.spacing.sm },
}));
