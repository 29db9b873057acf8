import type { FragmentOf } from 'gql.tada';
import { graphql } from '@/shared/api/graphql';
import { useHomeAnswer } from '@/shared/session/use-home-answer';

const LeaseDocumentListItemFragment = graphql(`
  fragment LeaseDocumentListItemFragment on Lease {
    id
    startDate
    endDate
    document {
      id
      downloadUrl
      name
      uploadedAt
    }
  }
`);

const leasesQuery = graphql(
  `
    query GetLeases($residencyId: ID!) {
      leases(residencyId: $residencyId) {
        __typename
        ... on Leases {
          leases {
            id
            ...LeaseDocumentListItemFragment
          }
        }
        ... on Problem {
          message
        }
      }
    }
  `,
  [LeaseDocumentListItemFragment],
);

export type ListedLease = FragmentOf<typeof LeaseDocumentListItemFragment>;

/** The leases of the selected home that can be read, in the server's order. */
export function useLeases() {
  const { data, isLoading } = useHomeAnswer(leasesQuery);
  const leases: ListedLease[] = data?.leases.leases ?? [];
  return { leases: leases.filter(({ document }) => document?.downloadUrl), isLoading };
}
