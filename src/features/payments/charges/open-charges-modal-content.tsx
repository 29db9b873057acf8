import { Divider, Text } from 'design-system';
import type { ReactNode } from 'react';
import { useTranslation } from 'react-i18next';
import { ScrollView, View } from 'react-native';
import { StyleSheet } from 'react-native-unistyles';
import { useFormatter } from '@/shared/localization/use-formatter';
import { useWhen } from '@/shared/hooks/use-when';
import { makeMonthYearUTCDateFormatString } from '../day-texts';
import { usePaymentsHomeEventStream } from '../use-payments-home-event-stream';
import { listCharges } from './balance-rules';
import type { OpenChargeBalance } from './open-charge-balance';

type OpenChargesModalContentProps = {
  balance: OpenChargeBalance;
  /** Says that it was shown. */
  isHomePage?: boolean;
};

/** What the balance is made of. */
export function OpenChargesModalContent({
  balance,
  isHomePage = false,
}: OpenChargesModalContentProps) {
  const { t } = useTranslation('payments', { keyPrefix: 'paymentsPage' });
  const sendEvent = usePaymentsHomeEventStream();
  useWhen(isHomePage, () =>
    sendEvent({
      eventName: 'payments_home_frontend_events',
      eventData: {
        event_description: 'Payments Home Charge Details Shown',
        error_message: null,
      },
    }),
  );

  const writeDay = useFormatter(makeMonthYearUTCDateFormatString);
  const credit = balance.totalCreditAndPrepayAmount;
  return (
    <ScrollView
      testID="OpenChargesModalContent"
      style={styles.table}
      contentContainerStyle={styles.rows}
    >
      <Row isBold amount={t('amount')}>
        <Text weight="bold">{t('description')}</Text>
      </Row>
      <Divider />
      {listCharges(balance).map(({ amount, dueOn, description, isPastDue }, place) => {
        const date = writeDay(dueOn);
        return (
          <View key={place}>
            <Row amount={amount.format()}>
              {date && (
                <Text color={isPastDue ? 'errorText' : 'onSurface'}>{`${t('dueOn')} ${date}`}</Text>
              )}
              <Text numberOfLines={3}>{description}</Text>
            </Row>
            <Divider />
          </View>
        );
      })}
      {credit && credit.value !== 0 && (
        <Row amount={credit.format()}>
          <Text>{t('creditTotal')}</Text>
        </Row>
      )}
      <Row isBold amount={balance.totalAmount.format()}>
        <Text weight="bold">{t('total')}</Text>
      </Row>
      <Divider />
    </ScrollView>
  );
}

type RowProps = { amount: string; isBold?: boolean; children: ReactNode };

const Row = ({ amount, isBold, children }: RowProps) => (
  <View style={styles.row}>
    <View style={styles.description}>{children}</View>
    <Text weight={isBold ? 'bold' : undefined} style={styles.amount}>
      {amount}
    </Text>
  </View>
);

const styles = StyleSheet.create((theme) => ({
  // The room at the sides is for the ends of bold letters, which would be cut off.
  table: {
    maxHeight: 500,
    flexGrow: 0,
    flexShrink: 1,
    marginHorizontal: -theme.spacing.xs,
    marginBottom: theme.spacing.md,
  },
  rows: { paddingHorizontal: theme.spacing.xs },
  row: { flexDirection: 'row', gap: theme.spacing.md, paddingVertical: theme.spacing.xs },
  description: { flex: 1 },
  amount: { textAlign: 'right' },
}));
