import { graphql } from '@/shared/api/graphql';

/** Whether residents of a home can pay online. */
export const paymentSettingsQuery = graphql(`
  query getPaymentSettings($residencyId: ID!) {
    paymentSettings(residencyId: $residencyId) {
      __typename
      ... on PaymentSettings {
        paymentsEnabled
      }
      ... on Problem {
        message
      }
    }
  }
`);

/** The same for the wallet, under a name by which the server can tell the two apart. */
export const paymentSettings = graphql(`
  query paymentSettings($residencyId: ID!) {
    paymentSettings(residencyId: $residencyId) {
      __typename
      ... on PaymentSettings {
        paymentsEnabled
      }
      ... on Problem {
        message
      }
    }
  }
`);

/** And for the way to the wallet. */
export const myWalletCardQuery = graphql(`
  query myWalletCardQuery($residencyId: ID!) {
    paymentSettings(residencyId: $residencyId) {
      __typename
      ... on PaymentSettings {
        paymentsEnabled
      }
      ... on Problem {
        message
      }
    }
  }
`);
