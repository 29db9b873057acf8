import { graphql } from '@/shared/api/graphql';
import { readOutcome, type Sending } from '@/shared/outbox/sending';
import type { Edited } from '../editor/use-editor';
import type { EmergencyContactValues } from './emergency-contact-schema';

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
  isCorrection: true,
  async send({ residencyId, values }, { client }) {
    const input = {
      residencyId,
      name: values.name.trim(),
      relationship: values.relationship.trim(),
      address: values.address.trim(),
      phoneNumber: values.phoneNumber.trim(),
      email: values.email.trim(),
    };
    const result = await client.mutation(createOrUpdateEmergencyContact, { input }).toPromise();
    return readOutcome(result, result.data?.createOrUpdateEmergencyContact, 'EmergencyContact');
  },
};
