import type { FragmentOf, ResultOf } from 'gql.tada';
import { graphql } from '@/shared/api/graphql';
import { useAnswer } from '@/shared/api/use-answer';
import { useResidencyId } from '@/shared/session/session-hooks';
import { MaintenanceRequestListItemFragment } from './use-maintenance-requests';

export const MaintenanceRequestFragment = graphql(`
  fragment MaintenanceRequestFragment on MaintenanceRequest {
    id
    title
    referenceNumber
    description
    createdAt
    past
  }
`);

export const MaintenanceRequestActivityFragment = graphql(`
  fragment MaintenanceRequestActivityFragment on MaintenanceRequestActivity {
    id
    title
    details
    occurredAt
  }
`);

export const MaintenanceRequestTriageDetailsFragment = graphql(`
  fragment MaintenanceRequestTriageDetailsFragment on MaintenanceRequestTriageDetail {
    id
    label
    value
  }
`);

export const MaintenanceRequestNotificationFragment = graphql(`
  fragment MaintenanceRequestNotificationFragment on MaintenanceRequestNotification {
    id
    title
    message
    sentAt
    read
    type
  }
`);

// With what a row shows, so that the lists never say less than the request's page.
export const maintenanceRequestQuery = graphql(
  `
    query maintenanceRequest($residencyId: ID!, $maintenanceRequestId: ID!) {
      maintenanceRequest(residencyId: $residencyId, maintenanceRequestId: $maintenanceRequestId) {
        __typename
        ... on MaintenanceRequest {
          ...MaintenanceRequestFragment
          ...MaintenanceRequestListItemFragment
          activities {
            ...MaintenanceRequestActivityFragment
          }
          triageDetails {
            ...MaintenanceRequestTriageDetailsFragment
          }
          notifications {
            ...MaintenanceRequestNotificationFragment
          }
        }
      }
    }
  `,
  [
    MaintenanceRequestFragment,
    MaintenanceRequestListItemFragment,
    MaintenanceRequestActivityFragment,
    MaintenanceRequestTriageDetailsFragment,
    MaintenanceRequestNotificationFragment,
  ],
);

export type MaintenanceRequest = Extract<
  ResultOf<typeof maintenanceRequestQuery>['maintenanceRequest'],
  { __typename: 'MaintenanceRequest' }
>;
export type Activity = FragmentOf<typeof MaintenanceRequestActivityFragment>;
export type Notification = FragmentOf<typeof MaintenanceRequestNotificationFragment>;

type Options = Pick<Parameters<typeof useAnswer>[0], 'requestPolicy' | 'orThrow'> & {
  maintenanceRequestId: string;
};

/** One request of the selected home with all that has happened to it. */
export function useMaintenanceRequest({ maintenanceRequestId, ...options }: Options) {
  const { data, ...answer } = useAnswer({
    query: maintenanceRequestQuery,
    variables: { residencyId: useResidencyId(), maintenanceRequestId },
    ...options,
  });
  return { ...answer, request: data?.maintenanceRequest };
}
