import { Dialog, Divider, ListItemV2, SkeletonText } from 'design-system';
import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { View } from 'react-native';
import { StyleSheet } from 'react-native-unistyles';
import { isProblem } from '@/shared/api/read-answer';
import { useFocusEffect } from '@/shared/navigation/use-focus-effect';
import { useRefreshRegistry } from '@/shared/page/use-refresh-registry';
import { useExpectedHeight } from '@/shared/page/use-expected-height';
import { useHomeAnswer } from '@/shared/session/use-home-answer';
import { HomeErrorCard } from '../home-error-card';
import { canPayOnline } from '../payment-settings';
import { findCredit, findPaymentDay } from './balance-rules';
import { ChargesSummary } from './charges-summary';
import { openChargeBalanceCardQuery } from './open-charge-balance';
import { OpenChargesModalContent } from './open-charges-modal-content';
import { UpcomingPaymentReminderItem } from './upcoming-payment-reminder-item';

/** The height of a balance and the next payment, for the first visit. */
const WITH_REMINDER = 173;

type ChargesConfig = {
  /** The details say that they were shown. */
  fireHomeSeenEvent?: boolean;
  showCreditBalanceReminder?: boolean;
  showUpcomingPayments?: boolean;
  /** The details can be opened. */
  showModalIcon?: boolean;
};

/** The data of the charges. A screen that asks for it early finds them drawn at once. */
export const useChargesAnswer = () =>
  useHomeAnswer(openChargeBalanceCardQuery, { asksOnFocus: true, inParts: true });

export function Charges({ config = {} }: { config?: ChargesConfig }) {
  const { t } = useTranslation('payments', { keyPrefix: 'chargeDisplay' });
  const { t: tCommon } = useTranslation('common');
  const { data, failure, isAsking, refresh } = useChargesAnswer();
  useRefreshRegistry({ id: 'open-charges', fetching: isAsking, queryExecute: refresh });
  const expected = useExpectedHeight(config.showCreditBalanceReminder ? 'charges' : 'fewerCharges');
  const [isOpen, setIsOpen] = useState(false);
  // While the charges load, they take up this much room, and at least as much until the resident leaves the page:
  // what is beneath never moves up under a thumb.
  const [reserved, setReserved] = useState(expected.height ?? WITH_REMINDER);
  const leave = () => {
    setIsOpen(false);
    setReserved(0);
  };
  useFocusEffect(() => leave, []);

  const balance = data?.openChargeBalance;
  if (isProblem(balance)) {
    return <HomeErrorCard errorText={balance.message} style={styles.error} />;
  }
  if (!balance) {
    return failure ? (
      <HomeErrorCard errorText={t('errors.balanceRetrievalError')} style={styles.error} />
    ) : (
      <ChargesSkeleton height={reserved} />
    );
  }

  const { paymentSettings, upcomingPayments: upcoming } = data;
  const [nextPayment] =
    config.showUpcomingPayments &&
    canPayOnline(paymentSettings) &&
    upcoming?.__typename === 'UpcomingPayments'
      ? upcoming.payments
      : [];
  const credit = config.showCreditBalanceReminder ? findCredit(balance) : undefined;
  const isReminded = nextPayment !== undefined && findPaymentDay(nextPayment) !== undefined;
  return (
    <View style={styles.place(reserved)}>
      <View onLayout={expected.onLayout}>
        <Dialog
          visible={isOpen}
          dismissable
          onDismiss={() => setIsOpen(false)}
          headerTitle={t('chargeDetails')}
          actions={[{ label: tCommon('close'), trackingId: 'close-charges-modal' }]}
          scrollProps={{ scrollEnabled: false }}
        >
          <OpenChargesModalContent balance={balance} isHomePage={config.fireHomeSeenEvent} />
        </Dialog>
        <ChargesSummary
          balance={balance}
          toggleDialog={() => setIsOpen((wasOpen) => !wasOpen)}
          showModalIcon={config.showModalIcon}
        />
        {(isReminded || credit) && <Divider type="middle-inset" />}
        {nextPayment && <UpcomingPaymentReminderItem payment={nextPayment} />}
        {credit && (
          <ListItemV2
            layoutVariant="inline"
            title={t('creditBalanceReminder', {
              creditBalance: credit.format({ negativePattern: '!#' }),
            })}
            titleType="title-small"
            trackingId="credit-balance-reminder"
          />
        )}
      </View>
    </View>
  );
}

const ChargesSkeleton = ({ height }: { height: number }) => (
  <View style={[styles.skeleton, { minHeight: height }]}>
    <SkeletonText type="title" size="large" />
    <SkeletonText style={styles.secondLine} />
  </View>
);

const styles = StyleSheet.create((theme) => ({
  error: { margin: theme.spacing.md },
  place: (minHeight: number) => ({ minHeight, justifyContent: 'center' }),
  skeleton: { justifyContent: 'center', padding: theme.spacing.md },
  secondLine: { width: 130 },
}));
