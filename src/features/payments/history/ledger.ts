import type { ResultOf } from 'gql.tada';
import { graphql } from '@/shared/api/graphql';

export const paymentHistoryQuery = graphql(`
  query paymentHistory($residencyId: ID!) {
    tenantLedger(residencyId: $residencyId) {
      __typename
      ... on TenantLedger {
        payments {
          id
          date
          description
          paymentMethod
          paidBy
          paidByUser
          amount
        }
        charges {
          id
          date
          description
          paymentMethod
          paidBy
          paidByUser
          amount
        }
      }
      ... on Problem {
        message
      }
    }
  }
`);

export type LedgerEntry = Extract<
  ResultOf<typeof paymentHistoryQuery>['tenantLedger'],
  { __typename: 'TenantLedger' }
>['payments'][number];
