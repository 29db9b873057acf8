import { RadioItem, Text } from 'design-system';
import { useFormContext, useWatch } from 'react-hook-form';
import { useTranslation } from 'react-i18next';
import { View } from 'react-native';
import { StyleSheet } from 'react-native-unistyles';
import { FormRadioGroup, FormTextField } from '@/shared/forms/form-fields';
import type { MoveOutForm, NewBankAccountValues } from '../move-out-form-schema';

/** No keyboard, spelling service or form filler learns what is typed here. */
const secret = {
  autoComplete: 'off',
  autoCorrect: false,
  spellCheck: false,
  importantForAutofill: 'no',
} as const;

export function NewBankAccountForm() {
  const { t } = useTranslation('contact', {
    keyPrefix: 'moveOut.securityDepositRefund.newBankAccountInfo',
  });
  const { control, setFocus } = useFormContext<MoveOutForm>();
  const ownershipType = useWatch({ control, name: 'newBankAccount.ownershipType' });
  const isPersonal = ownershipType === 'Personal';
  const field = (name: keyof NewBankAccountValues) =>
    ({ control, name: `newBankAccount.${name}`, isRequired: true }) as const;
  const leadingTo = (next: keyof NewBankAccountValues) =>
    ({
      returnKeyType: 'next',
      submitBehavior: 'submit',
      onSubmitEditing: () => setFocus(`newBankAccount.${next}`),
    }) as const;

  return (
    <View style={styles.fields}>
      <View>
        <Text type="body-large">{t('ownershipType.label')}</Text>
        <FormRadioGroup
          control={control}
          name="newBankAccount.ownershipType"
          aria-label={t('ownershipType.label')}
        >
          <RadioItem value="Personal" trackingId="move-out-personal-account-selection">
            {t('ownershipType.personal')}
          </RadioItem>
          <RadioItem value="Business" trackingId="move-out-business-account-selection">
            {t('ownershipType.business')}
          </RadioItem>
        </FormRadioGroup>
      </View>
      <FormTextField
        {...secret}
        {...leadingTo('accountNumber')}
        {...field('routingNumber')}
        label={t('routingNumber')}
        keyboardType="number-pad"
        testID="routing-number"
        trackingId="move-out-routing-number-input"
      />
      <FormTextField
        {...secret}
        {...leadingTo('accountNumberConfirmation')}
        {...field('accountNumber')}
        label={t('accountNumber')}
        keyboardType="numbers-and-punctuation"
        testID="account-number"
        trackingId="move-out-account-number-input"
      />
      <FormTextField
        {...secret}
        {...leadingTo(isPersonal ? 'firstName' : 'companyName')}
        {...field('accountNumberConfirmation')}
        label={t('confirmAccountNumber')}
        keyboardType="numbers-and-punctuation"
        testID="account-number-confirmation"
        trackingId="move-out-routing-number-confirmation-input"
      />
      {isPersonal ? (
        <View style={styles.row}>
          <FormTextField
            {...leadingTo('lastName')}
            {...field('firstName')}
            label={t('firstName')}
            autoComplete="given-name"
            testID="first-name"
            trackingId="move-out-first-name-input"
            style={styles.half}
          />
          <FormTextField
            {...field('lastName')}
            label={t('lastName')}
            autoComplete="family-name"
            returnKeyType="done"
            testID="last-name"
            trackingId="move-out-last-name-input"
            style={styles.half}
          />
        </View>
      ) : (
        <FormTextField
          {...field('companyName')}
          label={t('companyName')}
          testID="company-name"
          trackingId="move-out-company-name-input"
        />
      )}
      <View>
        <Text type="body-large">{t('accountType.label')}</Text>
        <FormRadioGroup
          control={control}
          name="newBankAccount.accountType"
          aria-label={t('accountType.label')}
        >
          <RadioItem value="Checking" trackingId="move-out-checking-account-selection">
            {t('accountType.checking')}
          </RadioItem>
          <RadioItem value="Savings" trackingId="move-out-savings-account-selection">
            {t('accountType.savings')}
          </RadioItem>
        </FormRadioGroup>
      </View>
    </View>
  );
}

const styles = StyleSheet.create((theme) => ({
  fields: { gap: theme.spacing.md },
  row: { flexDirection: 'row', gap: theme.spacing.xs },
  half: { flex: 1 },
}));
