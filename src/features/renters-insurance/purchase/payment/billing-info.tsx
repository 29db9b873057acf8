import { Heading } from 'design-system';
import { useRouter, type Href } from 'expo-router';
import { useTranslation } from 'react-i18next';
import { View } from 'react-native';
import { StyleSheet } from 'react-native-unistyles';
import { AddressFormControl } from '../address/address-form-control';
import { useBuyFlowValue } from '../flow/buy-flow-form';

type BillingInfoProps = { editBillingAddressHref: Href; trackingId?: string };

/** The address of the card: the insured home's, until the resident gives another. */
export function BillingInfo({
  editBillingAddressHref,
  trackingId = 'ri-payment-information-edit-billing-address-button',
}: BillingInfoProps) {
  const { t } = useTranslation('rentersInsurance', { keyPrefix: 'steps.paymentInformation' });
  const [billingAddress, homeAddress] = useBuyFlowValue([
    'policyholder.billingAddress',
    'property.address',
  ]);
  const router = useRouter();
  return (
    <View style={styles.section}>
      <Heading type="title-medium" weight="regular">
        {t('billingAddress')}
      </Heading>
      <AddressFormControl
        address={billingAddress ?? homeAddress}
        trackingId={trackingId}
        onPress={() => router.navigate(editBillingAddressHref)}
      />
    </View>
  );
}

const styles = StyleSheet.create((theme) => ({
  section: { gap: theme.spacing.sm, marginTop: theme.spacing.md },
}));
