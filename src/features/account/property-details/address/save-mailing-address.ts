import { graphql } from '@/shared/api/graphql';
import { sendMutation, type Sending } from '@/shared/outbox/sending';
import type { Edited } from '../editor/use-editor';
import type { MailingAddressValues } from './mailing-address-schema';

export const createOrUpdateMailingAddress = graphql(`
  mutation CreateOrUpdateMailingAddress($input: CreateOrUpdateMailingAddressInput!) {
    createOrUpdateMailingAddress(input: $input) {
      __typename
      ... on MailingAddress {
        address1
        address2
        city
        state
        postalCode
        country
      }
      ... on Problem {
        message
      }
    }
  }
`);

export const mailingAddressSaving: Sending<Edited<MailingAddressValues>, unknown> = {
  name: 'mailing-address',
  isIdempotent: true,
  send({ residencyId, values }, api) {
    const input = { residencyId, ...values };
    return sendMutation(api, createOrUpdateMailingAddress, { input }, 'MailingAddress');
  },
};
