import { Dialog, Icon, RadioListItem, RadioListItemGroup, Text } from 'design-system';
import { useIsFocused } from 'expo-router';
import { useEffect, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { View } from 'react-native';
import { StyleSheet } from 'react-native-unistyles';
import { normalizeAddressLine } from '../compare-addresses';
import type { InsuredAddress } from '../form-schemas';
import { AddressDialogType } from '../purchase-names';
import { useAddressStore } from './address-store';

type AddressSuggestionDialogProps = {
  /** As the resident has entered it. */
  originalAddress: InsuredAddress;
  /** Takes the address that the resident has chosen. */
  updateAddress: (address: InsuredAddress) => void;
  /** Opens the form for the address. Absent where that form lies below the dialog. */
  onEdit?: () => void;
};

/**
 * Says what is wrong with an address, or lets the resident choose between it and the server's version. The
 * app never corrects one by itself.
 */
export function AddressSuggestionDialog({
  originalAddress,
  updateAddress,
  onEdit,
}: AddressSuggestionDialogProps) {
  const { t } = useTranslation('rentersInsurance', {
    keyPrefix: 'components.addressSuggestionDialog',
  });
  const {
    addressDialogType: type,
    addressInvalid,
    suggestedAddress,
    setAddressDialogType,
    reset,
  } = useAddressStore();
  const isFocused = useIsFocused();
  // Kept with the suggestion that was declined, so that the next suggestion is selected at first.
  const [declined, setDeclined] = useState<InsuredAddress>();

  // What it says is about one address on one screen: when either changes, it is forgotten.
  const entered = JSON.stringify(originalAddress);
  useEffect(() => {
    if (isFocused) reset();
  }, [isFocused, entered, reset]);

  // Without props, the dialog keeps its content while it fades out.
  if (type === AddressDialogType.None || !isFocused) return <Dialog />;

  const original = {
    ...originalAddress,
    address1: normalizeAddressLine(originalAddress.address1),
    address2: normalizeAddressLine(originalAddress.address2),
    city: normalizeAddressLine(originalAddress.city),
  };
  const close = () => setAddressDialogType(AddressDialogType.None);

  if (!suggestedAddress && !addressInvalid) {
    return (
      <Dialog
        visible
        headerTitle={t('notChecked')}
        description={t('tryAgain')}
        onDismiss={close}
        actions={[{ label: t('ok'), trackingId: 'ri-address-not-checked-dialog-button' }]}
      />
    );
  }
  if (!suggestedAddress) {
    return (
      <Dialog
        visible
        headerTitle={t('addressError')}
        description={t('makeCorrections')}
        onDismiss={close}
        actions={[
          {
            label: t('updateAddress'),
            trackingId: 'ri-update-address-dialog-button',
            onPress: onEdit,
          },
        ]}
      >
        <View style={styles.refused}>
          <Icon name="alert-circle" size={20} color="error" />
          <View style={styles.lines}>
            <Text type="title-medium">{t('originalAddress')}</Text>
            <AddressLines address={original} />
          </View>
        </View>
      </Dialog>
    );
  }

  const isCorrection = type === AddressDialogType.CorrectionDialog;
  const chosen = declined === suggestedAddress ? 'original' : 'suggested';
  return (
    <Dialog
      visible
      headerTitle={t('confirmAddress')}
      description={t(isCorrection ? 'suggestedAddressAvailable' : 'moreAccurateVersion')}
      onDismiss={close}
      actions={[
        {
          label: t('useThisAddress'),
          type: 'filled',
          trackingId: 'ri-use-this-address-dialog-button',
          onPress: () =>
            updateAddress(
              chosen === 'suggested' ? suggestedAddress : { ...original, verified: true },
            ),
        },
        {
          label: t(isCorrection ? 'edit' : 'back'),
          trackingId: 'ri-edit-address-dialog-button',
          onPress: isCorrection ? onEdit : undefined,
        },
      ]}
    >
      <RadioListItemGroup
        aria-label={t('confirmAddress')}
        value={chosen}
        onChange={(value) => setDeclined(value === 'original' ? suggestedAddress : undefined)}
        style={styles.choice}
      >
        <RadioListItem
          value="original"
          title={t('originalAddress')}
          isDisabled={isCorrection}
          trackingId="ri-original-address-dialog-option"
        >
          <AddressLines address={original} />
        </RadioListItem>
        <RadioListItem
          value="suggested"
          title={t('suggestedAddress')}
          trackingId="ri-suggested-address-dialog-option"
        >
          <AddressLines address={suggestedAddress} original={original} />
        </RadioListItem>
      </RadioListItemGroup>
    </Dialog>
  );
}

type AddressLinesProps = { address: InsuredAddress; original?: InsuredAddress };

/** An address in two lines. What differs from the original stands out. */
function AddressLines({ address, original = address }: AddressLinesProps) {
  const part = (name: 'address1' | 'address2' | 'city' | 'state' | 'postalCode') =>
    address[name] === original[name] ? (
      address[name]
    ) : (
      <Text weight="bold" style={styles.changed}>
        {address[name]}
      </Text>
    );
  return (
    <Text type="body-large" color="onSurfaceVariant">
      {part('address1')} {part('address2')}
      {'\n'}
      {part('city')}, {part('state')} {part('postalCode')}
    </Text>
  );
}

const styles = StyleSheet.create((theme) => ({
  refused: { flexDirection: 'row', gap: theme.spacing.sm, marginTop: theme.spacing.md },
  lines: { flex: 1 },
  choice: { marginTop: theme.spacing.md },
  changed: { textDecorationLine: 'underline' },
}));
