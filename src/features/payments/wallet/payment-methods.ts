import type { ResultOf } from 'gql.tada';
import { graphql } from '@/shared/api/graphql';

export const MyWalletQuery = graphql(`
  query paymentMethods {
    paymentMethods {
      __typename
      ... on PaymentMethods {
        paymentMethods {
          __typename
          ... on BankAccountPaymentMethodType {
            id
            accountType
            last4: accountNumberLast4
            personalAccount
          }
          ... on CardPaymentMethodType {
            id
            cardBrand
            debitCard
            last4: cardNumberLast4
            fromRentalApplication
          }
          ... on DigitalPaymentMethodType {
            id
            walletType
          }
        }
      }
      ... on Problem {
        message
      }
    }
  }
`);

export const updatePaymentMethodMutation = graphql(`
  mutation UpdatePaymentMethod($id: ID!, $oneTimeUse: Boolean!, $residencyId: ID!) {
    updatePaymentMethod(input: { id: $id, oneTimeUse: $oneTimeUse, residencyId: $residencyId }) {
      __typename
      ... on BankAccountPaymentMethodType {
        id
        oneTimeUse
      }
      ... on CardPaymentMethodType {
        id
        oneTimeUse
      }
      ... on Problem {
        message
      }
    }
  }
`);

export type PaymentMethod = Extract<
  ResultOf<typeof MyWalletQuery>['paymentMethods'],
  { __typename: 'PaymentMethods' }
>['paymentMethods'][number];

/** A phone's own wallet is looked after on the phone. */
export type RemovablePaymentMethod = Exclude<
  PaymentMethod,
  { __typename: 'DigitalPaymentMethodType' }
>;
