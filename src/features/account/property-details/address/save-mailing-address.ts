import { askServer } from '@/shared/api/ask-server';
import { graphql } from '@/shared/api/graphql';
import { forLooking, sendMutation, type Sending } from '@/shared/outbox/sending';
import { regionCode } from '@/shared/localization/countries';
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
  isRepeatable: true,
  send({ residencyId, values }, api) {
    const input = { residencyId, ...values };
    return sendMutation(api, createOrUpdateMailingAddress, { input }, 'MailingAddress');
  },
  async find({ residencyId, values, before }, { client }) {
    const { residency } = await askServer(client, residencyQuery, { residencyId }, forLooking);
    if (residency.__typename !== 'Residency') throw new Error(residency.__typename);
    const saved = residency.primaryAddress;
    if (saved?.__typename !== 'Address') return undefined;
    const state = regionCode(saved.country, saved.state ?? '');
    return isSaved(values, { ...saved, state }, before) ? saved : undefined;
  },
};
