import type { IconName } from 'design-system';
import type { PaymentMethod } from './payment-methods';

export function paymentMethodHeader(method: PaymentMethod): string {
  switch (method.__typename) {
    case 'BankAccountPaymentMethodType':
      return 'Bank Account';
    case 'CardPaymentMethodType':
      return `${method.cardBrand} - ${method.debitCard ? 'Debit' : 'Credit'}`;
    default:
      return '';
  }
}

export function paymentMethodSubHeader(method: PaymentMethod): string {
  switch (method.__typename) {
    case 'BankAccountPaymentMethodType': {
      const owner = method.personalAccount ? 'Personal' : 'Business';
      return `${owner} ${method.accountType} account number •${method.last4}`;
    }
    case 'CardPaymentMethodType':
      return `Card ending in •${method.last4}`;
    default:
      return '';
  }
}

export function paymentMethodLeadingIcon(method: PaymentMethod): IconName {
  if (method.__typename === 'BankAccountPaymentMethodType') return 'piggy-bank-outline';
  const isDebitCard = method.__typename === 'CardPaymentMethodType' && method.debitCard;
  return isDebitCard ? 'bank' : 'credit-card-outline';
}
