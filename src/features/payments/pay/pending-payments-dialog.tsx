import { Dialog, Text } from 'design-system';
import { useTranslation } from 'react-i18next';
import { View } from 'react-native';
import { StyleSheet } from 'react-native-unistyles';
import { numericDateFormatter } from '@/shared/localization/date-formatters';
import { readDate } from '@/shared/localization/read-date';
import { useFormatter } from '@/shared/localization/use-formatter';
import type { Money } from '@/shared/money/money';

/** Paid, and not in the balance yet. */
export type PendingPayment = { id: string; amount: Money; createdAt: string };

type PendingPaymentsDialogProps = {
  visible: boolean;
  pendingPayments: PendingPayment[];
  onContinue: () => void;
  onCancel: () => void;
};

/** "03/03" or "3 mar", as the reader's own clock counts */
const writeMoment = (moment: string) => {
  const date = readDate(moment);
  return date ? numericDateFormatter(date, 'MM/dd') : '';
};

/** Warns whoever is about to pay that they may have paid already. Only an answer closes it. */
export function PendingPaymentsDialog({
  visible,
  pendingPayments,
  onContinue,
  onCancel,
}: PendingPaymentsDialogProps) {
  const { t } = useTranslation('payments', { keyPrefix: 'paymentsPage.pendingPaymentsDialog' });
  const writeDay = useFormatter(writeMoment);
  return (
    <Dialog
      visible={visible}
      headerTitle={t('title')}
      actions={[
        {
          label: t('continueButton'),
          trackingId: 'pending-payments-modal-continue',
          onPress: onContinue,
        },
        {
          label: t('cancelButton'),
          trackingId: 'pending-payments-modal-cancel',
          onPress: onCancel,
        },
      ]}
    >
      <View style={styles.body}>
        <Text>{t('body')}</Text>
        <View>
          {pendingPayments.map(({ id, amount, createdAt }, place) => (
            <Text key={id}>
              {t('lineItem', {
                index: place + 1,
                amount,
                date: writeDay(createdAt),
              })}
            </Text>
          ))}
        </View>
      </View>
    </Dialog>
  );
}

const styles = StyleSheet.create((theme) => ({
  body: { gap: theme.spacing.md, paddingBottom: theme.spacing.md },
}));
