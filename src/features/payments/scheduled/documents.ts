import { graphql } from '@/shared/api/graphql';
import {
  UpcomingAutopaymentFragment,
  UpcomingPaymentsFragment,
  UpcomingScheduledPaymentFragment,
} from '../upcoming/upcoming-payments';

export const UpcomingPaymentsQuery = graphql(
  `
    query getUpcomingPayments($residencyId: ID!) {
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

export const CancelScheduledPaymentMutation = graphql(
  `
    mutation cancelScheduledPayment($input: CancelScheduledPaymentInput!) {
      cancelScheduledPayment(input: $input) {
        __typename
        ... on Payment {
          ...UpcomingScheduledPaymentFragment
        }
        ... on Problem {
          message
        }
      }
    }
  `,
  [UpcomingScheduledPaymentFragment],
);

export const DeleteAutoPaymentMutation = graphql(
  `
    mutation deleteAutoPayment($input: DeleteAutoPaymentInput!) {
      deleteAutoPayment(input: $input) {
        __typename
        ... on AutoPayment {
          ...UpcomingAutopaymentFragment
        }
        ... on Problem {
          message
        }
      }
    }
  `,
  [UpcomingAutopaymentFragment],
);
