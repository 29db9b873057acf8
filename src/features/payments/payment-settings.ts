import type { ResultOf } from 'gql.tada';
import { graphql } from '@/shared/api/graphql';

/**
 * Whether residents of a home can pay online. Undefined until the answer is there, and when the server can't
 * say: only `false` is a no.
 */
export const canPayOnline = (
  settings?: ResultOf<typeof paymentSettingsQuery>['paymentSettings'],
) => (settings?.__typename === 'PaymentSettings' ? settings.paymentsEnabled !== false : undefined);

// The same question three times, for the server knows each by its name. Whoever else needs the answer takes one
// of these.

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
