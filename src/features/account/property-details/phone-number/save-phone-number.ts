import { askServer } from '@/shared/api/ask-server';
import { graphql } from '@/shared/api/graphql';
import { forLooking, sendMutation, type Sending } from '@/shared/outbox/sending';
import { residencyQuery } from '@/shared/residency/use-residency';
import { isSaved } from '../editor/is-saved';
import type { Edited } from '../editor/use-editor';

export const createPhoneNumber = graphql(`
  mutation CreatePhoneNumber($input: CreatePhoneNumberInput!) {
    createPhoneNumber(input: $input) {
      __typename
      ... on PhoneNumber {
        number
      }
      ... on Problem {
        message
      }
    }
  }
`);

/** Adds a number, or replaces the one that is there. */
export const phoneNumberSaving: Sending<Edited<{ number: string }>, unknown> = {
  name: 'phone-number',
  isRepeatable: true,
  send: ({ residencyId, values: { number } }, api) =>
    sendMutation(api, createPhoneNumber, { input: { residencyId, number } }, 'PhoneNumber'),
  async find({ residencyId, values, before }, { client }) {
    const { residency } = await askServer(client, residencyQuery, { residencyId }, forLooking);
    if (residency.__typename !== 'Residency') throw new Error(residency.__typename);
    const { phoneNumber } = residency;
    return phoneNumber && isSaved(values, phoneNumber, before) ? phoneNumber : undefined;
  },
};
