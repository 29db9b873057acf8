import { graphql } from '@/shared/api/graphql';

/** The partner who stands in for the deposit, where the home offers one. */
export const securityDepositAlternativeSettings = graphql(`
  query securityDepositAlternativeSettings($residencyId: ID!) {
    securityDepositAlternativeSettings(residencyId: $residencyId) {
      __typename
      ... on SecurityDepositAlternativeSettings {
        id
        clientId
        sdkUrl
        obligoWidgetPath
      }
      ... on Problem {
        message
      }
      ... on IneligibleUserProblem {
        message
      }
    }
  }
`);
