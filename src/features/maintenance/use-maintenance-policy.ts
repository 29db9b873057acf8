import { graphql } from '@/shared/api/graphql';
import { useHomeAnswer } from '@/shared/session/use-home-answer';

export const PropertyFragment = graphql(`
  fragment PropertyFragment on Property {
    propertyType
    entryPreauthorized
    maintenancePolicy
  }
`);

export const GetResidency = graphql(
  `
    query GetResidencyWithPropertyMaintenanceDetails($residencyId: ID!) {
      residency(residencyId: $residencyId) {
        __typename
        ... on Residency {
          id
          property {
            __typename
            ... on Property {
              id
              ...PropertyFragment
            }
          }
        }
      }
    }
  `,
  [PropertyFragment],
);

/** What the property manager asks of residents before they report something, if anything. */
export function useMaintenancePolicy() {
  const { data } = useHomeAnswer(GetResidency, { orThrow: false });
  const property = data?.residency.property;
  return property?.__typename === 'Property' ? property.maintenancePolicy : undefined;
}
