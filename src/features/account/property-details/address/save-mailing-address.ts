import { graphql } from '@/shared/api/graphql';
import { readOutcome, type Sending } from '@/shared/outbox/sending';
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
  isCorrection: true,
  async send({ residencyId, values }, { client }) {
    const input = { residencyId, ...values };
    const result = await client.mutation(createOrUpdateMailingAddress, { input }).toPromise();
    return readOutcome(result, result.data?.createOrUpdateMailingAddress, 'MailingAddress');
  },
};
