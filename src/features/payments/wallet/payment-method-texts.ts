import type { IconName } from 'design-system';
import type { TFunction } from 'i18next';
import type { RemovablePaymentMethod } from './payment-methods';

type WalletTexts = TFunction<'payments', 'myWallet'>;

export function paymentMethodHeader(method: RemovablePaymentMethod, t: WalletTexts): string {
  switch (method.__typename) {
    case 'BankAccountPaymentMethodType':
      return t('bankAccount');
    case 'CardPaymentMethodType':
      return t(method.debitCard ? 'card.debit' : 'card.credit', { brand: method.cardBrand });
  }
}

export function paymentMethodSubHeader(method: RemovablePaymentMethod, t: WalletTexts): string {
  switch (method.__typename) {
    case 'BankAccountPaymentMethodType':
      return t(`bankAccountNumber.${method.personalAccount ? 'personal' : 'business'}`, {
        kind: t(`accountTypes.${method.accountType}`, method.accountType),
        last4: method.last4,
      });
    case 'CardPaymentMethodType':
      return t('cardNumber', { last4: method.last4 });
  }
}

export function paymentMethodLeadingIcon(method: RemovablePaymentMethod): IconName {
  if (method.__typename === 'BankAccountPaymentMethodType') return 'piggy-bank-outline';
  return method.debitCard ? 'bank' : 'credit-card-outline';
}
