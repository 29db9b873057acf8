import { graphql } from '@/shared/api/graphql';

export const GetRentReminderSettings = graphql(`
  query GetRentReminderSettings {
    rentReminderSettings {
      __typename
      ... on RentReminderSettings {
        settings {
          id
          emailEnabled
          residency {
            id
            unitAddress {
              __typename
              ... on Address {
                address1
                address2
              }
            }
          }
        }
      }
    }
  }
`);

export const ChangeRentReminderSettingMutation = graphql(`
  mutation ChangeRentReminderSettingMutation($input: UpdateRentReminderSettingInput!) {
    updateRentReminderSetting(input: $input) {
      __typename
      ... on RentReminderSetting {
        id
        emailEnabled
      }
    }
  }
`);
