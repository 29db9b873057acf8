import { askServer } from '@/shared/api/ask-server';
import { graphql } from '@/shared/api/graphql';
import { AT_ONCE_MS, readOutcome, type Sending } from '@/shared/outbox/sending';
import { isSaved } from '../editor/is-saved';
import type { Edited } from '../editor/use-editor';
import type { EmergencyContactValues } from './emergency-contact-schema';
import { emergencyContactQuery } from './use-emergency-contact';

export const createOrUpdateEmergencyContact = graphql(`
  mutation createOrUpdateEmergencyContact($input: CreateOrUpdateEmergencyContactInput!) {
    createOrUpdateEmergencyContact(input: $input) {
      __typename
      ... on EmergencyContact {
        id
        address
        name
        phoneNumber
        email
        relationship
      }
      ... on GenericProblem {
        message
      }
    }
  }
`);

export const emergencyContactSaving: Sending<Edited<EmergencyContactValues>, unknown> = {
  name: 'emergency-contact',
  takesAtMostMs: AT_ONCE_MS,
  isRepeatable: true,
  async send({ residencyId, values }, { client, inTime }) {
    const input = {
      residencyId,
      name: values.name.trim(),
      relationship: values.relationship.trim(),
      address: values.address.trim(),
      phoneNumber: values.phoneNumber.trim(),
      email: values.email.trim(),
    };
    const result = await client
      .mutation(createOrUpdateEmergencyContact, { input }, inTime)
      .toPromise();
    return readOutcome(result, result.data?.createOrUpdateEmergencyContact, 'EmergencyContact');
  },
  async find({ residencyId, values }, { client }) {
    const answer = await askServer(client, emergencyContactQuery, { residencyId });
    const contact = answer.emergencyContact;
    if (contact?.__typename !== 'EmergencyContact') throw new Error('No contact');
    return isSaved(values, contact) ? contact : undefined;
  },
};
