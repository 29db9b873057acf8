import { useTranslation } from 'react-i18next';
import type { Control } from 'react-hook-form';
import { View } from 'react-native';
import { StyleSheet } from 'react-native-unistyles';
import { FormDropdownSelect, FormTextField } from '@/shared/forms/form-fields';
import { USStates } from '@/shared/localization/us-states';
import { FieldGroup } from '../edit/field-group';
import type { EnteredAddress, InsuredAddress } from '../form-schemas';

/** The fields of an address, on the background of a modal. */
export function AddressForm({
  control,
}: {
  control: Control<EnteredAddress, unknown, InsuredAddress>;
}) {
  const { t } = useTranslation('rentersInsurance', { keyPrefix: 'steps.propertyInformation' });
  const field = { control, labelBackgroundColor: 'containerLowest' } as const;
  return (
    <FieldGroup>
      <FormTextField
        {...field}
        name="address1"
        label={t('address1')}
        autoComplete="address-line1"
        autoCapitalize="words"
        trackingId="ri-address1-text-field"
      />
      <FormTextField
        {...field}
        name="address2"
        label={t('address2')}
        autoComplete="address-line2"
        autoCapitalize="words"
        trackingId="ri-address2-text-field"
      />
      <FormTextField
        {...field}
        name="city"
        label={t('city')}
        autoComplete="postal-address-locality"
        textContentType="addressCity"
        autoCapitalize="words"
        trackingId="ri-city-text-field"
      />
      <View style={styles.row}>
        <FormDropdownSelect
          {...field}
          name="state"
          label={t('state')}
          placeholder={t('state')}
          aria-label={t('state')}
          items={USStates}
          displayLabelKey="label"
          trackingId="ri-state-dropdown"
          style={styles.state}
        />
        <FormTextField
          {...field}
          name="postalCode"
          label={t('postalCode')}
          autoComplete="postal-code"
          keyboardType="numeric"
          trackingId="ri-postal-code-text-field"
          style={styles.postalCode}
        />
      </View>
    </FieldGroup>
  );
}

const styles = StyleSheet.create((theme) => ({
  row: { flexDirection: 'row', gap: theme.spacing.xs },
  state: { width: 137 },
  postalCode: { flex: 1 },
}));
