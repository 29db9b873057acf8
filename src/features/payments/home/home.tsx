import { Applet, Card, Divider, Heading, Skeleton, Text } from 'design-system';
import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { View } from 'react-native';
import { StyleSheet } from 'react-native-unistyles';
import { useFocusEffect } from '@/shared/navigation/use-focus-effect';
import { useReturnParameter } from '@/shared/navigation/use-return-parameter';
import { useExpectedHeight, useWaitsForPlace } from '@/shared/page/use-expected-height';
import { useIsApplePaySetUp } from '@/shared/platform/does-nothing-on-android';
import { Charges } from '../charges/charges';
import { ThreatMetrixProfiler } from '../device-profiling/threat-metrix-profiler';
import { HomeErrorCard } from '../home-error-card';
import { BestEggStatusCard } from '../instalments/best-egg-status-card';
import { BesteggLearnMore } from '../instalments/bestegg-learn-more';
import { BesteggUnavailableCard } from '../instalments/bestegg-unavailable-card';
import type { LenderOffer } from '../instalments/lender-offer';
import { PayButtons, type PayButtonsProps } from '../pay/pay-buttons';
import { ScheduledPayments, useIsPlaceUnknown } from '../scheduled/scheduled-payments';
import { usePaymentsHomeEventStream } from '../use-payments-home-event-stream';

type KnownHome = PayButtonsProps & {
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

/** The sections of the payments page, in their order. What is owed shows at once, the rest once it is `known`. */
export function Home({ known }: { known: KnownHome | undefined }) {
  const { t } = useTranslation('payments');
  const hasFlowFailed = useFlowFailure();
  const lenderPlace = useExpectedHeight('lenderStatus').height;
  return (
    <View testID="PaymentsHome" style={styles.home}>
      {hasFlowFailed && (
        <HomeErrorCard errorText={t('paymentsPage.errors.flowDataLoadingFailureError')} />
      )}
      {!known && lenderPlace !== undefined && <Skeleton style={{ height: lenderPlace }} />}
      {known?.lenderOffer.showUnavailableBanner && <BesteggUnavailableCard />}
      {known?.lenderOffer.showBesteggStatusCard && known.lenderOffer.besteggToken && (
        <BestEggStatusCard token={known.lenderOffer.besteggToken} />
      )}
      <Card padding="none">
        <Charges config={everything} />
        <Divider type="inset" />
        <View style={styles.pay}>
          {known ? (
            <WaysToPay {...known} />
          ) : (
            <View
              role="progressbar"
              aria-label={t('paymentsLoader.loadingIndicatorAriaLabel')}
              testID="progress-indicator"
            >
              <Skeleton style={styles.button} />
            </View>
          )}
        </View>
      </Card>
      {known && <PaymentDetails {...known} />}
    </View>
  );
}

function WaysToPay({ paymentsEnabled, lenderOffer, ...props }: KnownHome) {
  const { t } = useTranslation('payments', { keyPrefix: 'paymentsPage' });
  return (
    <>
      {paymentsEnabled ? <PayButtons {...props} /> : <Text>{t('paymentsDisabled')}</Text>}
      {lenderOffer.showBesteggLearnMoreLink && <BesteggLearnMore />}
    </>
  );
}

function PaymentDetails({
  paymentsEnabled,
  paymentHistoryEnabled,
  showMyWallet,
  showScheduledPayments,
}: KnownHome) {
  const { t } = useTranslation('payments', { keyPrefix: 'paymentsPage' });
  useReportVisit();
  const hasScheduled = paymentsEnabled || showScheduledPayments;
  const isWaiting = useWaitsForPlace(useIsPlaceUnknown(hasScheduled));
  return (
    <>
      {hasScheduled && <ScheduledPayments />}
      {!isWaiting && (paymentHistoryEnabled || showMyWallet) && (
        <Heading type="title-medium" style={styles.heading}>
          {t('paymentDetails')}
        </Heading>
      )}
      {!isWaiting && paymentHistoryEnabled && (
        <Applet
          header={t('fullPaymentHistory')}
          href="/payments/history"
          trackingId="payment-history-applet"
        />
      )}
      {!isWaiting && showMyWallet && (
        <Applet header={t('myWallet')} href="/payments/wallet" trackingId="open-my-wallet" />
      )}
      <ThreatMetrixProfiler />
    </>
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
  button: { height: 48, borderRadius: theme.shape.corner.full },
  // As near to its cards as the title of a card.
  heading: { marginBottom: theme.spacing.xxs - theme.spacing.md },
}));
