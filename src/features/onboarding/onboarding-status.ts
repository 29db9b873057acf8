/*
 * Reads and writes how far a home's move-in has come. The query gives the router the status that
 * chooses its first screen, and the mutation writes a new one. The mutation stays private to the
 * module, so other code writes a status through `statusSending`, as the hand-over at the end of
 * the move-in does.
 */
import type { ResultOf, VariablesOf } from 'gql.tada';
import { graphql } from '@/shared/api/graphql';
import { sendMutation, type Sending } from '@/shared/outbox/sending';

export const GetOnboardingStatus = graphql(`
  query GetOnboardingStatus($residencyId: ID!) {
    residency(residencyId: $residencyId) {
      __typename
      ... on Residency {
        id
        onboardingStatus
      }
      ... on Problem {
        message
      }
    }
  }
`);

const UpdateResidencyOnboardingStatus = graphql(`
  mutation UpdateResidencyOnboardingStatus($residencyId: ID!, $status: OnboardingStatus!) {
    updateResidencyOnboardingStatus(input: { residencyId: $residencyId, status: $status }) {
      __typename
      ... on Residency {
        id
        onboardingStatus
      }
      ... on Problem {
        message
      }
    }
  }
`);

/** How far a home's move-in has come, as its server knows it. */
export type OnboardingStatus = VariablesOf<typeof UpdateResidencyOnboardingStatus>['status'];

/**
 * Taken from the query, yet it also describes what the mutation gives: both select `id` and
 * `onboardingStatus`. A field added to one of them belongs in the other too, or this type no
 * longer fits both.
 */
type StatusAnswer = ResultOf<typeof GetOnboardingStatus>['residency'];
type Residency = Extract<StatusAnswer, { __typename: 'Residency' }>;

/**
 * Sending it again does no harm, because the payload is the status to reach and not a step
 * forward: "InProgress" sent twice still asks for "InProgress".
 */
export const statusSending: Sending<OnboardingStatus, Residency> = {
  name: 'onboarding-status',
  isIdempotent: true,

  // The home comes from `api` and not from the payload. `handOverSending` relies on this when it
  // passes its own `api` along, so that both work on the same home.
  send(status, api) {
    const variables = { residencyId: api.residencyId, status };
    return sendMutation(api, UpdateResidencyOnboardingStatus, variables, 'Residency');
  },
};
