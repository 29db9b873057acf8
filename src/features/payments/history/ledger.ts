import type { ResultOf } from 'gql.tada';
import { graphql } from '@/shared/api/graphql';

const LedgerEntryFragment = graphql(`
  fragment LedgerEntryFragment on TenantLedgerEntry {
    id
    date
    description
    paymentMethod
    paidBy
    paidByUser
    amount
  }
`);

export type LedgerEntry = ResultOf<typeof LedgerEntryFragment>;

export const paymentHistoryQuery = graphql(
  `
    query paymentHistory($residencyId: ID!) {
      tenantLedger(residencyId: $residencyId) {
        __typename
        ... on TenantLedger {
          payments {
            ...LedgerEntryFragment
          }
          charges {
            ...LedgerEntryFragment
          }
        }
        ... on Problem {
          message
        }
      }
    }
  `,
  [LedgerEntryFragment],
);
