import type { ResultOf } from 'gql.tada';
import { graphql } from '@/shared/api/graphql';
import type { Money } from '@/shared/money/money';

/** Paid, and not in the balance yet. */
export type PendingPayment = { id: string; amount: Money; createdAt: string };

export const PendingPaymentsFragment = graphql(`
  fragment PendingPaymentsFragment on ImmediatePendingPayments {
    payments {
      id
      amount
      createdAtVhostTimezone
    }
  }
`);

/** For a press that can't wait for the rest of the page. */
export const pendingPaymentsQuery = graphql(
  `
    query PendingPaymentsQuery($residencyId: ID!) {
      immediatePendingPayments(residencyId: $residencyId) {
        __typename
        ...PendingPaymentsFragment
      }
    }
  `,
  [PendingPaymentsFragment],
);

type Answer = ResultOf<typeof pendingPaymentsQuery>['immediatePendingPayments'];

export const readPendingPayments = (answer: Answer | undefined): PendingPayment[] =>
  answer?.__typename === 'ImmediatePendingPayments'
    ? answer.payments.map(({ createdAtVhostTimezone: createdAt, ...payment }) => ({
        ...payment,
        createdAt,
      }))
    : [];
