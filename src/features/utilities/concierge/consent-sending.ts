import { askServer } from '@/shared/api/ask-server';
import { graphql } from '@/shared/api/graphql';
import { isProblem, ProblemError } from '@/shared/api/read-answer';
import { sendMutation, type Sending } from '@/shared/outbox/sending';

export const ConciergeServiceConsentQuery = graphql(`
  query ConciergeSchedule($residencyId: ID!) {
    conciergeServiceConsent(residencyId: $residencyId) {
      __typename
      ... on ConciergeServiceConsent {
        id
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
      ... on Problem {
        message
      }
    }
  }
`);

type Consent = { id: string };

/** The resident agrees that the concierge's partners get their details. */
export const consentSending: Sending<object, Consent> = {
  name: 'concierge-consent',
  isRepeatable: true,

  send(_nothing, api) {
    const input = { residencyId: api.residencyId };
    return sendMutation(api, CreateConciergeServiceConsent, { input }, 'ConciergeServiceConsent');
  },

  async find(_nothing, { client, residencyId }) {
    const answer = await askServer(client, ConciergeServiceConsentQuery, { residencyId });
    const consent = answer.conciergeServiceConsent;
    if (isProblem(consent)) throw new ProblemError(consent);
    return consent ?? undefined;
  },
};
