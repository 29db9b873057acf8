import type { ResultOf } from 'gql.tada';
import { graphql } from '@/shared/api/graphql';

// The cache's rules load these too, so nothing here knows a component.

const UtilitySubmissionFragment = graphql(`
  fragment UtilitySubmissionFragment on ResidentUtilitySubmission {
    id
    accountNumber
    serviceStartDate
    attachmentFileName
    attachmentFileSize
    completed
  }
`);

export const UtilityInfoFormFragment = graphql(
  `
    fragment UtilityInfoFormFragment on ResidentUtilityProvider {
      id
      utilityType
      companyName
      phoneNumber {
        number
        label
      }
      websiteUrl
      residentSubmission {
        ...UtilitySubmissionFragment
      }
    }
  `,
  [UtilitySubmissionFragment],
);

export const UtilitiesProviderCountFragment = graphql(`
  fragment UtilitiesProviderCountFragment on ResidentUtilityProviders {
    notCompletedCount
    providersCount
  }
`);

export type UtilityProvider = ResultOf<typeof UtilityInfoFormFragment>;
export type UtilitySubmission = ResultOf<typeof UtilitySubmissionFragment>;
export type UtilityCounts = ResultOf<typeof UtilitiesProviderCountFragment>;

/** What the home's utilities are, with all that their list and their forms show, and what is known of a concierge. */
export const OnboardingUtilitiesQuery = graphql(
  `
    query OnboardingUtilities($residencyId: ID!) {
      residentUtilityProviders(residencyId: $residencyId) {
        __typename
        ... on ResidentUtilityProviders {
          ...UtilitiesProviderCountFragment
          providers {
            ...UtilityInfoFormFragment
          }
        }
        ... on GenericProblem {
          message
        }
      }
      residentOnboardingSettings(residencyId: $residencyId) {
        __typename
        ... on ResidentOnboardingSettings {
          conciergeEnabled
          utilityAccountNumberEnabled
          utilityUploadEnabled
        }
      }
      scheduledConciergeCall(residencyId: $residencyId) {
        __typename
        ... on ScheduledConciergeCallType {
          id
        }
      }
    }
  `,
  [UtilitiesProviderCountFragment, UtilityInfoFormFragment],
);

/** What the form of one of them takes, and which ways to confirm it the property offers. */
export const UtilityInfoFormQuery = graphql(
  `
    query UtilityInfoForm($residencyId: ID!) {
      residentUtilityProviders(residencyId: $residencyId) {
        __typename
        ... on ResidentUtilityProviders {
          providers {
            ...UtilityInfoFormFragment
          }
        }
        ... on GenericProblem {
          message
        }
      }
      residentOnboardingSettings(residencyId: $residencyId) {
        __typename
        ... on ResidentOnboardingSettings {
          utilityAccountNumberEnabled
          utilityUploadEnabled
        }
      }
    }
  `,
  [UtilityInfoFormFragment],
);

/** How many there are, and how many are still to be confirmed. */
export const UtilitySetupStepQuery = graphql(
  `
    query UtilitySetupStepQuery($residencyId: ID!) {
      residentUtilityProviders(residencyId: $residencyId) {
        __typename
        ... on ResidentUtilityProviders {
          ...UtilitiesProviderCountFragment
        }
      }
    }
  `,
  [UtilitiesProviderCountFragment],
);

export const SubmitUtilityInfoMutation = graphql(
  `
    mutation SubmitUtilityInfo($input: SubmitResidentUtilityInfoInput!) {
      submitResidentUtilityInfo(input: $input) {
        __typename
        ... on ResidentUtilitySubmission {
          ...UtilitySubmissionFragment
        }
        ... on GenericProblem {
          message
        }
      }
    }
  `,
  [UtilitySubmissionFragment],
);

const ScheduledConciergeCallFragment = graphql(`
  fragment ScheduledConciergeCallFragment on ScheduledConciergeCallType {
    id
    acknowledgedAt
  }
`);

export type ScheduledConciergeCall = ResultOf<typeof ScheduledConciergeCallFragment>;

/** The same as `UtilitySetupStepQuery`, with the call that is booked with the concierge, if one is. */
export const UtilitySetupStepConciergeQuery = graphql(
  `
    query UtilitySetupStepConciergeQuery($residencyId: ID!) {
      residentUtilityProviders(residencyId: $residencyId) {
        __typename
        ... on ResidentUtilityProviders {
          ...UtilitiesProviderCountFragment
        }
      }
      scheduledConciergeCall(residencyId: $residencyId) {
        __typename
        ...ScheduledConciergeCallFragment
      }
    }
  `,
  [UtilitiesProviderCountFragment, ScheduledConciergeCallFragment],
);

/** That call alone. */
export const ScheduledConciergeCallQuery = graphql(`
  query ScheduledConciergeCallAlertBanner($residencyId: ID!) {
    scheduledConciergeCall(residencyId: $residencyId) {
      __typename
      ... on ScheduledConciergeCallType {
        id
      }
    }
  }
`);

export const ScheduleConciergeCallMutation = graphql(
  `
    mutation ScheduleConciergeCall($residencyId: ID!, $uri: String!) {
      scheduleConciergeCall(input: { residencyId: $residencyId, uri: $uri }) {
        __typename
        ...ScheduledConciergeCallFragment
      }
    }
  `,
  [ScheduledConciergeCallFragment],
);

export const AcknowledgeScheduledConciergeCallMutation = graphql(
  `
    mutation AcknowledgeScheduledConciergeCall($residencyId: ID!, $id: ID!) {
      acknowledgeScheduledConciergeCall(input: { residencyId: $residencyId, id: $id }) {
        __typename
        ...ScheduledConciergeCallFragment
        ... on Problem {
          message
        }
      }
    }
  `,
  [ScheduledConciergeCallFragment],
);
