import type { ResultOf } from 'gql.tada';
import { graphql } from '@/shared/api/graphql';
import { useHomeAnswer } from '@/shared/session/use-home-answer';
import { isOpen } from './offer-rules';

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

/**
 * The offers to renew the lease of the selected home, until the last day to answer is over. `isCurrent`: the
 * server has just said so.
 */
export function usePendingRenewals() {
  const { data, isCurrent } = useHomeAnswer(PendingRenewalDocumentsQuery, {
    // When there are no offers, the server may answer with a problem: no reason to ask every few seconds.
    isUrgent: false,
  });
  return { offers: data?.pendingRenewalDocuments.renewalDocuments.filter(isOpen), isCurrent };
}
