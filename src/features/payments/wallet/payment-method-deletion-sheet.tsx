import { ListItemV2, Text, type SheetProps } from 'design-system';
import { useTranslation } from 'react-i18next';
import { StyleSheet } from 'react-native-unistyles';
import { RemovalSheet } from '../removal/removal-sheet';
import type { PaymentMethodDeletionSheetName } from '../sheets';
import { paymentMethodRemoval } from './payment-method-removal';
import {
  paymentMethodHeader,
  paymentMethodLeadingIcon,
  paymentMethodSubHeader,
} from './payment-method-texts';

/** Asks before a way to pay leaves the wallet. */
export function PaymentMethodDeletionSheet({
  payload: { paymentMethod, ...opened },
  hide,
}: SheetProps<typeof PaymentMethodDeletionSheetName>) {
  const { t } = useTranslation('payments', { keyPrefix: 'myWallet.paymentMethodDeletionSheet' });
  const { t: tWallet } = useTranslation('payments', { keyPrefix: 'myWallet' });
  return (
    <RemovalSheet
      title={t('removePaymentMethod')}
      sending={paymentMethodRemoval}
      removal={{ id: paymentMethod.id, ...opened }}
      getErrorText={() => t('errorMessage')}
      closeButton={{
        text: t('close'),
        trackingId: 'close-remove-payment-method',
        style: styles.button,
      }}
      removeButton={{
        text: t('remove'),
        type: 'filled-destructive',
        trackingId: 'submit-remove-payment-method',
        style: styles.button,
      }}
      hide={hide}
    >
      <ListItemV2
        layoutVariant="stacked-single-line"
        title={paymentMethodHeader(paymentMethod, tWallet)}
        titleNumberOfLines={2}
        body={paymentMethodSubHeader(paymentMethod, tWallet)}
        bodyNumberOfLines={2}
        leadingElement={paymentMethodLeadingIcon(paymentMethod)}
        trackingId={`paymentMethodDeletion-${paymentMethod.id}`}
        style={styles.method}
      />
      <Text>{t('reenterInfoWarning')}</Text>
      <Text>{t('autopayInfoWarning')}</Text>
    </RemovalSheet>
  );
}

const styles = StyleSheet.create({
  button: { flex: 1 },
  method: { paddingHorizontal: 0 },
});
