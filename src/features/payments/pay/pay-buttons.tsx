import { Button, Progress } from 'design-system';
import { useTranslation } from 'react-i18next';
import { View } from 'react-native';
import Animated, { FadeIn } from 'react-native-reanimated';
import { StyleSheet } from 'react-native-unistyles';
import type { Money } from '@/shared/money/money';
import { ApplePayButton } from '@/shared/platform/other-builds';
import { PendingPaymentsDialog } from './pending-payments-dialog';
import {
  usePaymentNavigationHandlers,
  type PaymentNavigationOptions,
} from './use-payment-navigation-handlers';

export type PayButtonsProps = PaymentNavigationOptions & {
  mustPayBalanceInFull: boolean;
  openChargeBalanceAmount: Money;
};

/** The way to pay, and the warning that stands before it. */
export function PayButtons({
  mustPayBalanceInFull,
  openChargeBalanceAmount,
  ...options
}: PayButtonsProps) {
  const { t } = useTranslation('payments', { keyPrefix: 'paymentsPage' });
  const { t: tCommon } = useTranslation('common');
  const pay = usePaymentNavigationHandlers(options);
  // Who always pays everything has nothing to pay now.
  const isForLater = mustPayBalanceInFull && openChargeBalanceAmount.value <= 0;
  return (
    <>
      <PendingPaymentsDialog
        visible={pay.isDialogVisible}
        pendingPayments={options.pendingPayments}
        onContinue={pay.handlePendingPaymentsContinue}
        onCancel={pay.handlePendingPaymentsCancel}
      />
      <View>
        <Button
          text={isForLater ? t('setUpAutopay') : t('makePayment')}
          trackingId={isForLater ? 'set-up-autopay' : 'make-payment'}
          isDisabled={pay.isChecking}
          onPress={pay.handleStandardPayNavigation}
        />
        {pay.isChecking && (
          <Animated.View entering={FadeIn.delay(200)} style={styles.sign}>
            <Progress type="circular" indeterminate radius={10} aria-label={tCommon('loading')} />
          </Animated.View>
        )}
      </View>
      <ApplePayButton onPress={pay.handleApplePayNavigation} />
    </>
  );
}

const styles = StyleSheet.create((theme) => ({
  sign: {
    position: 'absolute',
    top: 0,
    bottom: 0,
    right: theme.spacing.md,
    justifyContent: 'center',
  },
}));
