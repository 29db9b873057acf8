import { askServer } from '@/shared/api/ask-server';
import { graphql } from '@/shared/api/graphql';
import { forLooking, sendMutation, type Sending } from '@/shared/outbox/sending';
import { isSaved, trimmed } from '../editor/is-saved';
import type { Edited } from '../editor/use-editor';
import type { EmergencyContactValues } from './emergency-contact-schema';
import { EmergencyContactFragment, emergencyContactQuery } from './use-emergency-contact';

export const createOrUpdateEmergencyContact = graphql(
  `
    mutation createOrUpdateEmergencyContact($input: CreateOrUpdateEmergencyContactInput!) {
      createOrUpdateEmergencyContact(input: $input) {
        __typename
        ...EmergencyContactFragment
        ... on GenericProblem {
          message
        }
      }
    }
  `,
  [EmergencyContactFragment],
);

export const emergencyContactSaving: Sending<Edited<EmergencyContactValues>, unknown> = {
  name: 'emergency-contact',
  isRepeatable: true,
  send({ residencyId, values }, api) {
    const input = { residencyId, ...trimmed(values) };
    return sendMutation(api, createOrUpdateEmergencyContact, { input }, 'EmergencyContact');
  },
  async find({ residencyId, values, before }, { client }) {
    const answer = await askServer(client, emergencyContactQuery, { residencyId }, forLooking);
    const contact = answer.emergencyContact;
    if (contact?.__typename !== 'EmergencyContact') throw new Error('No contact');
    return isSaved(values, contact, before) ? contact : undefined;
  },
};
