import type { ResultOf } from 'gql.tada';
import { graphql } from '@/shared/api/graphql';
import { PaymentSettingsFragment } from '../payment-settings';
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
        ...PaymentSettingsFragment
      }
      upcomingPayments(residencyId: $residencyId) {
        ...UpcomingPaymentsFragment
      }
    }
  `,
  [PaymentSettingsFragment, UpcomingPaymentsFragment],
);

export type OpenChargeBalance = Extract<
  ResultOf<typeof openChargeBalanceCardQuery>['openChargeBalance'],
  { __typename: 'OpenChargeBalance' }
>;
