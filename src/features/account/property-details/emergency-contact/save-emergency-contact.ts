import { graphql } from '@/shared/api/graphql';
import { sendMutation, type Sending } from '@/shared/outbox/sending';
import { trimmed } from '../editor/trimmed';
import type { Edited } from '../editor/use-editor';
import type { EmergencyContactValues } from './emergency-contact-schema';
import { EmergencyContactFragment } from './use-emergency-contact';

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
  isIdempotent: true,
  send({ residencyId, values }, api) {
    const input = { residencyId, ...trimmed(values) };
    return sendMutation(api, createOrUpdateEmergencyContact, { input }, 'EmergencyContact');
  },
};
