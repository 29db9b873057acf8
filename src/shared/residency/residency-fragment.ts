import { graphql } from '@/shared/api/graphql';

export const AddressFragment = graphql(`
  fragment AddressFragment on Address {
    __typename
    address1
    address2
    city
    state
    postalCode
    country
  }
`);

export const ResidencyFragment = graphql(
  `
    fragment ResidencyFragment on Residency {
      __typename
      id
      status
      onboardingStatus
      onboardingOnly
      tenantUuid
      primaryAddress {
        __typename
        ...AddressFragment
      }
      unitAddress {
        __typename
        ...AddressFragment
      }
      phoneNumber {
        __typename
        ... on PhoneNumber {
          number
          label
        }
      }
      residentPerformerEnabled
    }
  `,
  [AddressFragment],
);
