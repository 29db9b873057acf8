import type { FragmentOf } from 'gql.tada';
import { graphql } from '@/shared/api/graphql';
import { useAnswer } from '@/shared/api/use-answer';
import { useResidencyId } from '@/shared/session/session-hooks';

/** What a row of a list shows. */
export const MaintenanceRequestListItemFragment = graphql(`
  fragment MaintenanceRequestListItemFragment on MaintenanceRequest {
    id
    title
    displayStatus
    statusDetails
    notifications {
      id
      read
    }
  }
`);

export const maintenanceRequestsQuery = graphql(
  `
    query maintenanceRequests($residencyId: ID!) {
      maintenanceRequests(residencyId: $residencyId) {
        __typename
        ... on MaintenanceRequests {
          requests {
            id
            past
            ...MaintenanceRequestListItemFragment
          }
        }
        ... on Problem {
          message
        }
      }
    }
  `,
  [MaintenanceRequestListItemFragment],
);

export type ListedRequest = FragmentOf<typeof MaintenanceRequestListItemFragment> & {
  past: boolean | null;
};

type Options = Pick<Parameters<typeof useAnswer>[0], 'requestPolicy' | 'pollMs' | 'orThrow'>;

/** The requests of the selected home, in the server's order. Only those with `past` are past ones. */
export function useMaintenanceRequests(options: Options = {}) {
  const { data, ...answer } = useAnswer({
    query: maintenanceRequestsQuery,
    variables: { residencyId: useResidencyId() },
    ...options,
  });
  const requests: ListedRequest[] | undefined = data?.maintenanceRequests.requests;
  return { ...answer, requests };
}
