import type { ResultOf } from 'gql.tada';
import { graphql } from '@/shared/api/graphql';
import { ProblemError } from '@/shared/api/read-answer';
import { useHomeAnswer } from '@/shared/session/use-home-answer';

export const PendingRenewalDocumentsQuery = graphql(`
  query getPendingRenewalDocuments($residencyId: ID!) {
    pendingRenewalDocuments(residencyId: $residencyId) {
      __typename
      ... on RenewalDocuments {
        renewalDocuments {
          id
          documentUrl
          renewalOptionSummary
          respondByDate
          allowNotice
          startOn
          endOn
          futureRentAmount
          additionalFee
        }
      }
    }
  }
`);

type Answer = ResultOf<typeof PendingRenewalDocumentsQuery>['pendingRenewalDocuments'];
export type RenewalOffer = Extract<
  Answer,
  { renewalDocuments: unknown }
>['renewalDocuments'][number];

/** The offers to renew the lease of the selected home. */
export function usePendingRenewals() {
  const answer = useHomeAnswer(PendingRenewalDocumentsQuery, { isUrgent: false });
  // When there are no offers any more, the server may say so by a problem.
  const hasNone = answer.latestFailure instanceof ProblemError;
  const offers = hasNone ? [] : answer.data?.pendingRenewalDocuments.renewalDocuments;
  return { offers, isLoading: answer.isLoading };
}
