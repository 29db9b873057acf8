import type { FragmentOf } from 'gql.tada';
import { graphql } from '@/shared/api/graphql';
import type { useAnswer } from '@/shared/api/use-answer';
import { useHomeAnswer } from '@/shared/session/use-home-answer';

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
            description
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
  description: string;
};

type Options = Pick<Parameters<typeof useAnswer>[0], 'requestPolicy'>;

/** The requests of the selected home, in the server's order. Only those with `past` are past ones. */
export function useMaintenanceRequests(options: Options = {}) {
  const { data, ...answer } = useHomeAnswer(maintenanceRequestsQuery, options);
  const requests: ListedRequest[] | undefined = data?.maintenanceRequests.requests;
  return { ...answer, requests };
}
