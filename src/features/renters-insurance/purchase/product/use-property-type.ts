import { graphql } from '@/shared/api/graphql';
import { useHomeAnswer } from '@/shared/session/use-home-answer';

const propertyTypeQuery = graphql(`
  query RentersInsurancePropertyType($residencyId: ID!) {
    residency(residencyId: $residencyId) {
      __typename
      ... on Residency {
        id
        property {
          __typename
          ... on Property {
            id
            propertyType
          }
        }
      }
    }
  }
`);

/** What kind of home it is; null while nobody knows. No screen fails for want of it. */
export function usePropertyType(): string | null {
  const { data } = useHomeAnswer(propertyTypeQuery, {
    requestPolicy: 'cache-first',
    orThrow: false,
  });
  const property = data?.residency.property;
  return property?.__typename === 'Property' ? (property.propertyType ?? null) : null;
}
