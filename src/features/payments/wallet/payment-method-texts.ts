import type { IconName } from 'design-system';
import type { TFunction } from 'i18next';
import type { PaymentMethod } from './payment-methods';

type WalletTexts = TFunction<'payments', 'myWallet'>;

export function paymentMethodHeader(method: PaymentMethod, t: WalletTexts): string {
  switch (method.__typename) {
    case 'BankAccountPaymentMethodType':
      return t('bankAccount');
    case 'CardPaymentMethodType':
      return t(method.debitCard ? 'card.debit' : 'card.credit', { brand: method.cardBrand });
    default:
      return '';
  }
}

export function paymentMethodSubHeader(method: PaymentMethod, t: WalletTexts): string {
  switch (method.__typename) {
    case 'BankAccountPaymentMethodType':
      return t(`bankAccountNumber.${method.personalAccount ? 'personal' : 'business'}`, {
        kind: t(`accountTypes.${method.accountType}`),
        last4: method.last4,
      });
    case 'CardPaymentMethodType':
      return t('cardNumber', { last4: method.last4 });
    default:
      return '';
  }
}

export function paymentMethodLeadingIcon(method: PaymentMethod): IconName {
  if (method.__typename === 'BankAccountPaymentMethodType') return 'piggy-bank-outline';
  const isDebitCard = method.__typename === 'CardPaymentMethodType' && method.debitCard;
  return isDebitCard ? 'bank' : 'credit-card-outline';
}
