import { askServer } from '@/shared/api/ask-server';
import { graphql } from '@/shared/api/graphql';
import { AT_ONCE_MS, readOutcome, type Sending } from '@/shared/outbox/sending';
import { residencyQuery } from '@/shared/residency/use-residency';
import { isSaved } from '../editor/is-saved';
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
  takesAtMostMs: AT_ONCE_MS,
  isRepeatable: true,
  async send({ residencyId, values }, { client, inTime }) {
    const input = { residencyId, ...values };
    const result = await client
      .mutation(createOrUpdateMailingAddress, { input }, inTime)
      .toPromise();
    return readOutcome(result, result.data?.createOrUpdateMailingAddress, 'MailingAddress');
  },
  async find({ residencyId, values }, { client }) {
    const { residency } = await askServer(client, residencyQuery, { residencyId });
    if (residency.__typename !== 'Residency') throw new Error(residency.__typename);
    const saved = residency.primaryAddress;
    return saved?.__typename === 'Address' && isSaved(values, saved) ? saved : undefined;
  },
};
