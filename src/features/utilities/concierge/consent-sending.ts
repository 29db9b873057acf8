/*
 * Holds the query that decides where the scheduling screen leads, and the outbox entry that sends
 * the resident's consent. The query's two fields each answer with a __typename, by which readers
 * tell a consent or a booked call from anything else. The entry carries no content of its own.
 */
import { graphql } from '@/shared/api/graphql';
import { sendMutation, type Sending } from '@/shared/outbox/sending';

/** Whether the resident has agreed, and whether a call is booked already. */
export const ConciergeScheduleQuery = graphql(`
  query ConciergeSchedule($residencyId: ID!) {
    conciergeServiceConsent(residencyId: $residencyId) {
      __typename
      ... on ConciergeServiceConsent {
        id
      }
    }
    scheduledConciergeCall(residencyId: $residencyId) {
      __typename
      ... on ScheduledConciergeCallType {
        id
      }
      ... on Problem {
        message
      }
    }
  }
`);

const CreateConciergeServiceConsent = graphql(`
  mutation CreateConciergeServiceConsent($input: CreateConciergeServiceConsentInput!) {
    createConciergeServiceConsent(input: $input) {
      __typename
      ... on ConciergeServiceConsent {
        id
      }
    }
  }
`);

type Consent = { id: string };

/** The resident agrees that the concierge's partners get their details. */
export const consentSending: Sending<object, Consent> = {
  name: 'concierge-consent',
  isIdempotent: true,

  send(_nothing, api) {
    // The residency is taken from the api handed in at sending, which is why the first argument
    // can be an empty object.
    const input = { residencyId: api.residencyId };
    return sendMutation(api, CreateConciergeServiceConsent, { input }, 'ConciergeServiceConsent');
  },
};
