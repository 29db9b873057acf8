import type { TFunction } from 'i18next';
import type { UpcomingPayment } from '../upcoming/upcoming-payments';

/** "Personal Checking •1234", as the sheets of scheduled payments say it. The wallet has its own words. */
export function getPaymentMethodLabel(
  { paymentMethod: method }: UpcomingPayment,
  t: TFunction<'payments', 'scheduledPayments.detailsSheet'>,
): string {
  switch (method.__typename) {
    case 'BankAccountPaymentMethodType': {
      const owner = t(method.personalAccount ? 'bankAccount.personal' : 'bankAccount.business');
      const isChecking = method.accountType === 'Checking';
      const kind = t(isChecking ? 'bankAccount.checking' : 'bankAccount.savings');
      const digits = 'last4' in method ? method.last4 : method.accountNumberLast4;
      return `${t('bankAccount.name', { owner, kind })} •${digits}`;
    }
    case 'CardPaymentMethodType': {
      const kind = t(method.debitCard ? 'card.debit' : 'card.credit');
      const digits = 'last4' in method ? method.last4 : method.cardNumberLast4;
      return `${method.cardBrand} ${kind} •${digits}`;
    }
    default:
      return method.walletType === 'ApplePay' ? 'Apple Pay' : method.walletType;
  }
}
