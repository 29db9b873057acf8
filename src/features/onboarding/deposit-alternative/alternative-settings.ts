import { graphql } from '@/shared/api/graphql';

/** The partner who stands in for the deposit, where the home offers one. */
export const DepositPartnerFragment = graphql(`
  fragment DepositPartnerFragment on SecurityDepositAlternativeSettingsResult {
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
`);

export const securityDepositAlternativeSettings = graphql(
  `
    query securityDepositAlternativeSettings($residencyId: ID!) {
      securityDepositAlternativeSettings(residencyId: $residencyId) {
        ...DepositPartnerFragment
      }
    }
  `,
  [DepositPartnerFragment],
);
