import { Applet, Card, Divider, Heading, Text } from 'design-system';
import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { View } from 'react-native';
import { StyleSheet } from 'react-native-unistyles';
import { useFocusEffect } from '@/shared/navigation/use-focus-effect';
import { useReturnParameter } from '@/shared/navigation/use-return-parameter';
import { useIsApplePaySetUp } from '@/shared/platform/does-nothing-on-android';
import { Charges } from '../charges/charges';
import { ThreatMetrixProfiler } from '../device-profiling/threat-metrix-profiler';
import { HomeErrorCard } from '../home-error-card';
import { BestEggStatusCard } from '../instalments/best-egg-status-card';
import { BesteggLearnMore } from '../instalments/bestegg-learn-more';
import { BesteggUnavailableCard } from '../instalments/bestegg-unavailable-card';
import type { LenderOffer } from '../instalments/lender-offer';
import { PayButtons, type PayButtonsProps } from '../pay/pay-buttons';
import { ScheduledPayments } from '../scheduled/scheduled-payments';
import { usePaymentsHomeEventStream } from '../use-payments-home-event-stream';

type HomeProps = PayButtonsProps & {
  lenderOffer: LenderOffer;
  paymentsEnabled: boolean;
  paymentHistoryEnabled: boolean;
  showMyWallet: boolean;
  showScheduledPayments: boolean;
};

const everything = {
  fireHomeSeenEvent: true,
  showCreditBalanceReminder: true,
  showUpcomingPayments: true,
  showModalIcon: true,
};

/** The sections of the payments page, in their order. */
export function Home({
  lenderOffer,
  paymentsEnabled,
  paymentHistoryEnabled,
  showMyWallet,
  showScheduledPayments,
  ...payProps
}: HomeProps) {
  const { t } = useTranslation('payments', { keyPrefix: 'paymentsPage' });
  const hasFlowFailed = useFlowFailure();
  useReportVisit();
  return (
    <View testID="PaymentsHome" style={styles.home}>
      {hasFlowFailed && <HomeErrorCard errorText={t('errors.flowDataLoadingFailureError')} />}
      {lenderOffer.showUnavailableBanner && <BesteggUnavailableCard />}
      {lenderOffer.showBesteggStatusCard && lenderOffer.besteggToken && (
        <BestEggStatusCard token={lenderOffer.besteggToken} />
      )}
      <Card padding="none">
        <Charges config={everything} />
        <Divider type="middle-inset" />
        <View style={styles.pay}>
          {paymentsEnabled ? <PayButtons {...payProps} /> : <Text>{t('paymentsDisabled')}</Text>}
          {lenderOffer.showBesteggLearnMoreLink && <BesteggLearnMore />}
        </View>
      </Card>
      {(paymentsEnabled || showScheduledPayments) && <ScheduledPayments />}
      {(paymentHistoryEnabled || showMyWallet) && (
        <Heading type="label-large" weight="bold" style={styles.heading}>
          {t('paymentDetails')}
        </Heading>
      )}
      {paymentHistoryEnabled && (
        <Applet
          header={t('fullPaymentHistory')}
          href="/payments/history"
          trackingId="payment-history-applet"
        />
      )}
      {showMyWallet && (
        <Applet header={t('myWallet')} href="/payments/wallet" trackingId="open-my-wallet" />
      )}
      <ThreatMetrixProfiler />
    </View>
  );
}

/** When a payment couldn't begin, its page leads back here, and this says so once. */
function useFlowFailure() {
  const [hasFailed, setHasFailed] = useState(false);
  useFocusEffect(() => () => setHasFailed(false), []);
  useReturnParameter('errorMessageCode', () => setHasFailed(true), 'flowDataLoadingFailureError');
  return hasFailed;
}

function useReportVisit() {
  const sendEvent = usePaymentsHomeEventStream();
  const isApplePaySetUp = useIsApplePaySetUp();
  useFocusEffect(() => {
    sendEvent({
      eventName: 'payments_home_frontend_events',
      eventData: {
        event_description: 'Payments Home Page Shown',
        error_message: null,
        is_apple_pay_set_up: isApplePaySetUp,
      },
    });
  }, [sendEvent, isApplePaySetUp]);
}

const styles = StyleSheet.create((theme) => ({
  home: { gap: theme.spacing.md, marginTop: theme.spacing.md },
  pay: { padding: theme.spacing.md, gap: theme.spacing.sm },
  // As near to its cards as the title of a card.
  heading: { marginBottom: theme.spacing.xxs - theme.spacing.md },
}));
