import { graphql } from '@/shared/api/graphql';

export const ResidencyFragment = graphql(`
  fragment ResidencyFragment on Residency {
    __typename
    id
    status
    onboardingStatus
    onboardingOnly
    tenantUuid
    primaryAddress {
      __typename
      ... on Address {
        address1
        address2
        city
        state
        postalCode
        country
      }
    }
    unitAddress {
      __typename
      ... on Address {
        address1
        address2
        city
        state
        postalCode
        country
      }
    }
    phoneNumber {
      __typename
      number
      label
    }
    residentPerformerEnabled
  }
`);
