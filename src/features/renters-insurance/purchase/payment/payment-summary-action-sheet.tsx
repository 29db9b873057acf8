import { ActionSheet, Heading, IconButton, Text, type SheetProps } from 'design-system';
import { useTranslation } from 'react-i18next';
import { View } from 'react-native';
import { StyleSheet } from 'react-native-unistyles';
import type { PaymentSummaryActionSheetName } from '../sheets';

/** Why more than a month's price is due today. */
export function PaymentSummaryActionSheet({
  payload,
  hide,
}: SheetProps<typeof PaymentSummaryActionSheetName>) {
  const { t } = useTranslation('rentersInsurance', { keyPrefix: 'components.paymentSummary' });
  const title = t('headerTitle', { amount: payload.dueTodayAmount });
  return (
    <ActionSheet aria-label={title} testID="ri-payment-summary-action-sheet">
      <View style={styles.header}>
        <Heading style={styles.title}>{title}</Heading>
        <IconButton
          icon="close"
          aria-label={t('closeButtonLabel')}
          trackingId="payment-summary-action-sheet-close-icon"
          onPress={() => hide()}
        />
      </View>
      <Text>{t('firstAndLastMonthDue')}</Text>
    </ActionSheet>
  );
}

const styles = StyleSheet.create({
  header: { flexDirection: 'row', alignItems: 'flex-start' },
  title: { flex: 1 },
});
