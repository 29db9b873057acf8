import { graphql } from '@/shared/api/graphql';

const IssuePredictionsFragment = graphql(`
  fragment IssuePredictionsFragment on IssuePredictions {
    id
    predictions {
      label
      id
      confidence
    }
  }
`);

export const GetIssuePredictions = graphql(
  `
    query getIssuePredictions($residencyId: ID!, $description: String!) {
      issuePredictions(residencyId: $residencyId, description: $description) {
        __typename
        ... on IssuePredictions {
          id
          ...IssuePredictionsFragment
        }
      }
    }
  `,
  [IssuePredictionsFragment],
);

const IssueDescriptorsFragment = graphql(`
  fragment IssueDescriptorsFragment on IssueDescriptors {
    issues {
      label
      key
      id
    }
  }
`);

export const GetIssueDescriptors = graphql(
  `
    query getIssueDescriptors($residencyId: ID!) {
      issueDescriptors(residencyId: $residencyId) {
        __typename
        ... on IssueDescriptors {
          ...IssueDescriptorsFragment
        }
      }
    }
  `,
  [IssueDescriptorsFragment],
);

const TriageDetailsFragment = graphql(`
  fragment TriageDetailsFragment on TriageDetails {
    triageDetails {
      key
      label
      options {
        key
        label
      }
      conditionalOn {
        triageDetailOptionKey
        triageDetailKey
      }
      additionalDetails {
        optionKey
        inputLabel
      }
    }
  }
`);

export const GetTriageQuestions = graphql(
  `
    query getTriageQuestions($residencyId: ID!, $issueId: ID!) {
      triageDetails(residencyId: $residencyId, issueId: $issueId) {
        __typename
        ... on TriageDetails {
          ...TriageDetailsFragment
        }
      }
    }
  `,
  [TriageDetailsFragment],
);

export const getMaintenanceSetting = graphql(`
  query maintenanceSetting($residencyId: ID!) {
    maintenanceSetting(residencyId: $residencyId) {
      __typename
      ... on MaintenanceSetting {
        id
        preferredTimesEnabled
      }
      ... on Problem {
        message
      }
    }
  }
`);

export const CreateMaintenanceRequest = graphql(`
  mutation CreateMaintenanceRequest($input: CreateMaintenanceRequestInput!) {
    createMaintenanceRequest(input: $input) {
      __typename
      ... on CreateMaintenanceRequestResult {
        id
      }
      ... on Problem {
        message
      }
    }
  }
`);
