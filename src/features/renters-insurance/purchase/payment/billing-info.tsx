import { Heading } from 'design-system';
import type { Href } from 'expo-router';
import { useTranslation } from 'react-i18next';
import { View } from 'react-native';
import { StyleSheet } from 'react-native-unistyles';
import { AddressFormControl } from '../address/address-form-control';
import { useBuyFlowValue } from '../flow/buy-flow-form';
import { useSafeNavigation } from '../flow/use-safe-navigation';
import { getAddressSchema } from '../form-schemas';
import { BuyFlowAlertBanner } from '../controls/buy-flow-alert-banner';

type BillingInfoProps = { editBillingAddressHref: Href; trackingId?: string };

/** The address of the card: the insured home's, until the resident gives another. */
export function BillingInfo({
  editBillingAddressHref,
  trackingId = 'ri-payment-information-edit-billing-address-button',
}: BillingInfoProps) {
  const { t } = useTranslation('rentersInsurance', { keyPrefix: 'steps.paymentInformation' });
  const { t: tFault } = useTranslation('rentersInsurance', { keyPrefix: 'errors.validation' });
  const [billingAddress, homeAddress] = useBuyFlowValue([
    'policyholder.billingAddress',
    'property.address',
  ]);
  const { isDisabled, safeNavigateTo } = useSafeNavigation();
  return (
    <View style={styles.section}>
      <Heading type="title-medium" weight="regular">
        {t('billingAddress')}
      </Heading>
      {billingAddress && !getAddressSchema().safeParse(billingAddress).success && (
        <BuyFlowAlertBanner text={tFault('invalidInitData')} />
      )}
      <AddressFormControl
        address={billingAddress ?? homeAddress}
        isDisabled={isDisabled}
        trackingId={trackingId}
        onPress={() => safeNavigateTo(editBillingAddressHref)}
      />
    </View>
  );
}

const styles = StyleSheet.create((theme) => ({
  section: { gap: theme.spacing.sm, marginTop: theme.spacing.md },
}));
