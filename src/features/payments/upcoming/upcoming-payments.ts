import type { FragmentOf } from 'gql.tada';
import { graphql } from '@/shared/api/graphql';

/** A payment that recurs by itself. Without an amount it pays whatever is open. */
export const UpcomingAutopaymentFragment = graphql(`
  fragment UpcomingAutopaymentFragment on AutoPayment {
    __typename
    id
    amt: amount
    maxAmount
    feeRate {
      __typename
      ... on PercentageFeeRate {
        percentage
      }
      ... on FixedFeeRate {
        amount
      }
    }
    nextPostDates(numNextDates: 2)
    lastPaidDate
    paymentMethod {
      __typename
      ... on BankAccountPaymentMethodType {
        id
        accountType
        personalAccount
        last4: accountNumberLast4
      }
      ... on CardPaymentMethodType {
        id
        cardBrand
        debitCard
        last4: cardNumberLast4
      }
      ... on DigitalPaymentMethodType {
        id
        walletType
      }
    }
  }
`);

/** A payment that is made once, on its day. */
export const UpcomingScheduledPaymentFragment = graphql(`
  fragment UpcomingScheduledPaymentFragment on Payment {
    __typename
    id
    amount
    fee
    scheduledTransactionDate
    paymentMethod {
      __typename
      ... on BankAccountPaymentMethodType {
        id
        personalAccount
        accountType
        accountNumberLast4
      }
      ... on CardPaymentMethodType {
        id
        cardBrand
        debitCard
        cardNumberLast4
      }
      ... on DigitalPaymentMethodType {
        id
        walletType
      }
    }
  }
`);

export const UpcomingPaymentsFragment = graphql(
  `
    fragment UpcomingPaymentsFragment on UpcomingPayments {
      payments {
        __typename
        ...UpcomingAutopaymentFragment
        ...UpcomingScheduledPaymentFragment
      }
    }
  `,
  [UpcomingAutopaymentFragment, UpcomingScheduledPaymentFragment],
);

export type UpcomingAutopayment = FragmentOf<typeof UpcomingAutopaymentFragment>;
export type UpcomingScheduledPayment = FragmentOf<typeof UpcomingScheduledPaymentFragment>;
export type UpcomingPayment = UpcomingAutopayment | UpcomingScheduledPayment;
export type FeeRate = UpcomingAutopayment['feeRate'];
