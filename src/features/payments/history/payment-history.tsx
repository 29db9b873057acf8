import { Heading, SegmentedButtons, SkeletonText } from 'design-system';
import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { View } from 'react-native';
import { StyleSheet } from 'react-native-unistyles';
import { useHomeAnswer } from '@/shared/session/use-home-answer';
import { HomeErrorCard } from '../home-error-card';
import { paymentHistoryQuery } from './ledger';
import { ChargesList, PaymentsList } from './ledger-lists';

export function PaymentHistory() {
  const { t } = useTranslation('payments', { keyPrefix: 'paymentHistory' });
  const [segment, setSegment] = useState<'payments' | 'charges'>('payments');
  return (
    <View style={styles.page}>
      <View style={styles.head}>
        <Heading>{t('paymentHistory')}</Heading>
        <SegmentedButtons
          aria-label={t('paymentHistory')}
          value={segment}
          onValueChange={setSegment}
          buttons={[
            {
              label: t('payments'),
              value: 'payments',
              trackingId: 'history',
              showSelectedCheck: true,
            },
            {
              label: t('charges'),
              value: 'charges',
              trackingId: 'charges',
              showSelectedCheck: true,
            },
          ]}
        />
      </View>
      <Ledger segment={segment} />
    </View>
  );
}

function Ledger({ segment }: { segment: 'payments' | 'charges' }) {
  const { t } = useTranslation('payments', { keyPrefix: 'paymentHistory' });
  const { data, failure } = useHomeAnswer(paymentHistoryQuery);
  if (failure) {
    return <HomeErrorCard errorText={t('error')} style={styles.error} />;
  }
  if (!data) {
    return (
      <View style={styles.skeleton}>
        {[0, 1, 2, 3].map((row) => (
          <SkeletonText key={row} lines={2} testID="skeleton-loader" />
        ))}
      </View>
    );
  }
  const { payments, charges } = data.tenantLedger;
  return segment === 'payments' ? (
    <PaymentsList payments={payments} />
  ) : (
    <ChargesList charges={charges} />
  );
}

const styles = StyleSheet.create((theme) => ({
  page: { flex: 1 },
  head: { gap: theme.spacing.md, padding: theme.spacing.md },
  error: { marginHorizontal: theme.spacing.md },
  skeleton: { gap: theme.spacing.lg, padding: theme.spacing.md },
}));
