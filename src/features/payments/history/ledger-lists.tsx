import { ListItemV2 } from 'design-system';
import { useTranslation } from 'react-i18next';
import { StyleSheet, useUnistyles } from 'react-native-unistyles';
import { useFormatter } from '@/shared/localization/use-formatter';
import { Page } from '@/shared/page/page';
import { writeMonthDayShortYear } from '../day-texts';
import type { LedgerEntry } from './ledger';

export function PaymentsList({ payments }: { payments: readonly LedgerEntry[] }) {
  const { t } = useTranslation('payments', { keyPrefix: 'paymentHistory' });
  const writeDay = useFormatter(writeMonthDayShortYear);
  const getPayer = ({ paidByUser, paidBy, paymentMethod }: LedgerEntry) => {
    if (!paidByUser) return t('paidByUser', { paidByUser: paidBy ?? '' });
    return paymentMethod ? t('withPaymentMethod', { paymentMethod }) : '';
  };
  return (
    <LedgerList
      entries={payments}
      trackingId="payments-list"
      getBody={(entry) => [t('paid'), writeDay(entry.date), getPayer(entry)]}
    />
  );
}

export function ChargesList({ charges }: { charges: readonly LedgerEntry[] }) {
  const { t } = useTranslation('payments', { keyPrefix: 'paymentHistory' });
  const writeDay = useFormatter(writeMonthDayShortYear);
  return (
    <LedgerList
      entries={charges}
      trackingId="charges-list"
      getBody={({ amount, date }) => [t(amount.value < 0 ? 'credited' : 'charged'), writeDay(date)]}
    />
  );
}

type LedgerListProps = {
  entries: readonly LedgerEntry[];
  trackingId: string;
  getBody: (entry: LedgerEntry) => (string | undefined)[];
};

function LedgerList({ entries, trackingId, getBody }: LedgerListProps) {
  const { t } = useTranslation('payments', { keyPrefix: 'paymentHistory' });
  const { colors } = useUnistyles().theme;
  return (
    <Page.List
      // Each list begins at its top.
      key={trackingId}
      header={{
        title: t('paymentHistory'),
        showHeader: true,
        hideTitle: true,
        headerBackgroundColor: colors.containerLowest,
      }}
      data={entries}
      keyExtractor={({ id }) => id}
      renderItem={({ item }) => (
        <ListItemV2
          title={item.description}
          titleNumberOfLines={4}
          body={getBody(item).filter(Boolean).join(' ')}
          bodyNumberOfLines={2}
          leadingElement="cash-check"
          trailingSupportText={item.amount.format()}
          trackingId={trackingId}
        />
      )}
      contentContainerStyle={styles.list}
    />
  );
}

const styles = StyleSheet.create({ list: { paddingHorizontal: 0 } });
