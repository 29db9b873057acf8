import type { ResultOf } from 'gql.tada';
import { graphql } from '@/shared/api/graphql';
import { UpcomingPaymentsFragment } from '../upcoming/upcoming-payments';

export const openChargeBalanceCardQuery = graphql(
  `
    query OpenChargeBalanceCardQuery($residencyId: ID!) {
      openChargeBalance(residencyId: $residencyId) {
        __typename
        ... on OpenChargeBalance {
          totalAmount
          hasPastDueCharges
          pastDueDate
          totalCreditAndPrepayAmount
          openCharges {
            amount
            dueOn
            description
            isPastDue
          }
        }
        ... on Problem {
          message
        }
      }
      paymentSettings(residencyId: $residencyId) {
        __typename
        ... on PaymentSettings {
          paymentsEnabled
        }
        ... on Problem {
          message
        }
      }
      upcomingPayments(residencyId: $residencyId) {
        __typename
        ...UpcomingPaymentsFragment
        ... on Problem {
          message
        }
      }
    }
  `,
  [UpcomingPaymentsFragment],
);

export type OpenChargeBalance = Extract<
  ResultOf<typeof openChargeBalanceCardQuery>['openChargeBalance'],
  { __typename: 'OpenChargeBalance' }
>;
