import { router } from 'expo-router';
import { i18n } from '@/shared/localization/i18n';
import { showNativeAlert } from '@/shared/platform/native-alert';

export const PaymentNavigationType = { ApplePay: 0, Standard: 1 } as const;
export type PaymentNavigationType =
  (typeof PaymentNavigationType)[keyof typeof PaymentNavigationType];

/**
 * Where every way to pay ends. The app takes no payments itself yet, so it says who helps: whoever adds
 * that flow opens it here.
 */
export function openPaymentEntry(_type: PaymentNavigationType) {
  const t = i18n.getFixedT(null, 'payments', 'paymentsPage');
  showNativeAlert(t('title'), t('notInApp.message'), [
    { text: i18n.t('close') },
    { text: t('notInApp.contact'), onPress: () => router.navigate('/contact') },
  ]);
}
