import type { ResultOf } from 'gql.tada';
import { graphql } from '@/shared/api/graphql';
import { Money } from '@/shared/money/money';
import { canPayOnline } from '../payment-settings';
import type { PendingPayment } from '../pay/pending-payments-dialog';

export const paymentsRootQuery = graphql(`
  query PaymentsRootQuery($residencyId: ID!, $includeFlexibleRent: Boolean!) {
    immediatePendingPayments(residencyId: $residencyId) {
      __typename
      ... on ImmediatePendingPayments {
        payments {
          id
          amount
          createdAtVhostTimezone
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
        mustPayBalanceInFull
      }
      ... on Problem {
        message
      }
    }
    openChargeBalance(residencyId: $residencyId) {
      __typename
      ... on OpenChargeBalance {
        totalAmount
      }
    }
    besteggEnrollment(residencyId: $residencyId) @include(if: $includeFlexibleRent) {
      __typename
      ... on BesteggEnrollmentQueryType {
        allowedToApply
        besteggEnrollment {
          id
          showUnavailableBanner
          status
        }
        token
      }
      ... on Problem {
        message
      }
    }
  }
`);

export type PaymentsRoot = ResultOf<typeof paymentsRootQuery>;

/** What the page shows of the answer. When a part is missing, the resident can still pay. */
export function readPaymentsRoot({
  paymentSettings: settings,
  openChargeBalance: balance,
  immediatePendingPayments,
}: PaymentsRoot) {
  return {
    paymentsEnabled: canPayOnline(settings) ?? true,
    mustPayBalanceInFull:
      settings?.__typename === 'PaymentSettings' && settings.mustPayBalanceInFull,
    openChargeBalanceAmount:
      balance?.__typename === 'OpenChargeBalance' ? balance.totalAmount : new Money(0),
    pendingPayments: readPendingPayments(immediatePendingPayments),
  };
}

const readPendingPayments = (answer: PaymentsRoot['immediatePendingPayments']): PendingPayment[] =>
  answer?.__typename === 'ImmediatePendingPayments'
    ? answer.payments.map(({ createdAtVhostTimezone: createdAt, ...payment }) => ({
        ...payment,
        createdAt,
      }))
    : [];
